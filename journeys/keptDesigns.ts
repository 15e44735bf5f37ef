import type { Page } from 'playwright'
import { editorIs } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { addToText, stored } from './editing'
import { startStudio } from './startStudio'

interface KeptDesign {
  readonly make: (page: Page) => Promise<void>
  readonly change: (page: Page) => Promise<void>
  readonly check: (page: Page) => Promise<void>
}

/** Changes the words of a design, and finds them again. */
export const writtenOn: Pick<KeptDesign, 'change' | 'check'> = {
  change: (page) => addToText(page, ' by hand'),
  check: async (page) => expect((await stored(page)).scene).toContain(' by hand'),
}

/** A kind of design that is stored in another way than a poster stands as it was left once the studio has been started again. */
export function testKept(name: string, { make, change, check }: KeptDesign): void {
  test(`${name} is found again after a restart as it was left`, async () => {
    const studio = await startStudio()
    const page = await studio.open()
    await make(page)
    await change(page)
    await editorIs(page, 'dirty')
    expect(await studio.control({ do: 'close' })).toEqual({ error: null })
    const { id } = await stored(page)
    await page.close()
    await studio.restart()

    const again = await studio.openDesign(id)
    await check(again)
  })
}
