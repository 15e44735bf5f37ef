/*
 * Checks that files which are small to store but costly to show, or too long to read whole, don't
 * hold anything up. Both tests write such a file to a folder of their own, open a window on a host
 * and ask for previews as the app does.
 */
import { truncate, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { TestWindow } from '../testing/TestWindow'
import { startTestHost, testFolder } from '../testing/testHost'

test('no page gets a drawing that would hold it up for good', async () => {
  const files = await testFolder()
  // Each group draws the one before it ten times, so the ninth stands for 10^9 paths in only 90
  // elements. The light drawing has the first group alone, with ten.
  const steps = Array.from({ length: 9 }, (_, at) => `<g id="a${at + 1}">${`<use href="#a${at}"/>`.repeat(10)}</g>`)
  const drawing = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg"><path id="a0"/>${content}</svg>`
  const [heavy, light] = [join(files, 'heavy.svg'), join(files, 'light.svg')]
  await writeFile(heavy, drawing(steps.join('')))
  await writeFile(light, drawing(steps[0]!))

  const host = await startTestHost({ filesFolder: files })
  const window = await TestWindow.open(host)
  await window.invoke('create', { title: 'Harbour', kind: 'brand' })
  const { id } = (await window.invoke('snapshot')).brands![0]!
  const shown = await Promise.all(
    [heavy, light].map(async (path) => {
      const preview = await window.invoke('attachmentPreview', { path })
      const file = await window.invoke('brandAddAsset', { id, role: 'logo', path })
      const logo = await fetch(`${host.address}${host.token}/brisel/brand/${id}/${file}?ink=000000`)
      // The preview is a data address; "<use" in its decoded content tells the real drawing from
      // an empty one.
      return [atob((preview as { image: string }).image.split(',')[1]!).includes('<use'), logo.status]
    }),
  )
  expect(shown).toEqual([
    [false, 404],
    [true, 200],
  ])
})

test('a text of any length shows its beginning', async () => {
  const filesFolder = await testFolder()
  const path = join(filesFolder, 'log.txt')
  await writeFile(path, 'First\nSecond\n')
  // Longer than any text in memory can be; it takes no room on the disk.
  await truncate(path, 700e6)
  const window = await TestWindow.open(await startTestHost({ filesFolder }))
  // The third line begins in the zero bytes that truncate added, so any text will do.
  expect(await window.invoke('attachmentPreview', { path })).toMatchObject({
    lines: ['First', 'Second', expect.any(String)],
  })
})
