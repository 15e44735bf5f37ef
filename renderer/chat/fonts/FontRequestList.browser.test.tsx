/*
 * Checks which requests the list hands to onAction, and in what order, when buttons are pressed or
 * files dropped. A mock plays the host, and the preview answers null, so no face is needed. The
 * first test uses the panel, the second the bar.
 */
import type { FontRequest, StyleFontRequest } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { FontRequestList } from './FontRequestList'

/**
 * Both count as open, but only Canela has a match not yet in use. That one is enough for the
 * button that matches both at once.
 */
const fonts: FontRequest[] = [
  { family: 'Canela', state: 'missing', match: 'Fraunces', download: 'the foundry' },
  { family: 'Söhne', state: 'match', match: 'Inter' },
]

test('each family is resolved by its own buttons', async () => {
  // Each action has its own outcome: an upload is refused, a search finds an installed family, and
  // the others answer null.
  const onAction = vi.fn(async ({ action }: StyleFontRequest) => {
    if (action === 'upload') throw new Error('That file is no font.')
    return action === 'search' ? ({ result: 'installed', family: 'Canela Text' } as const) : null
  })
  show(<FontRequestList fonts={fonts} variant="panel" onAction={onAction} preview={async () => null} />)
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

  // Söhne already uses its match, so pressing the button turns it off, hence use: false.
  await press('Use closest match Inter for Söhne')
  expect(onAction).toHaveBeenLastCalledWith({ action: 'match', family: 'Söhne', use: false })
  await press('Search my computer for Canela')
  // This button depends on the find that the search before it has stored for Canela.
  await press('Use the installed Canela Text')
  expect(onAction).toHaveBeenLastCalledWith({ action: 'useInstalled', family: 'Canela' })
  // The licence is confirmed before the download is pressed, and this first press sends no
  // request.
  await press('I have a licence for Canela')
  await press('Download Canela from the foundry')
  expect(onAction).toHaveBeenLastCalledWith({ action: 'download', family: 'Canela' })
  await press('Upload font files for Canela')
  await expect.element(page.getByRole('alert')).toHaveTextContent('That file is no font.')
  await press('Use closest match for both')
  // A family of null stands for the whole list. The request succeeds, so the error of the upload
  // has to be gone afterwards.
  expect(onAction).toHaveBeenLastCalledWith({ action: 'match', family: null, use: true })
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})

test('only font files are taken from a drop, and one after the other', async () => {
  recordBridge()
  // Holds each request open until the test resolves it, which makes the order of overlapping drops
  // visible.
  const answers: (() => void)[] = []
  const onAction = vi.fn(() => new Promise<null>((resolve) => answers.push(() => resolve(null))))
  show(<FontRequestList fonts={fonts} variant="bar" onAction={onAction} preview={async () => null} />)
  const drop = (...names: string[]) => {
    const dataTransfer = new DataTransfer()
    for (const name of names) dataTransfer.items.add(new File([], name))
    document.querySelector('.style-font-list')!.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true }))
  }
  // Has no font in it, so it must not lead to a request. The comparison of all calls below would
  // show one.
  drop('brief.pdf')
  // The PDF is sifted out, and the extension counts in capitals too.
  drop('brief.pdf', 'Canela.WOFF2')
  await vi.waitFor(() => expect(onAction.mock.calls).toEqual([[{ action: 'drop', paths: ['Canela.WOFF2'] }]]))
  await expect.element(page.getByRole('button').first()).toBeDisabled()
  // Dropped while the first request is still open: it waits, and reaches onAction after answers[0]
  // has resolved.
  drop('Söhne.otf')
  answers[0]!()
  await vi.waitFor(() => expect(onAction).toHaveBeenLastCalledWith({ action: 'drop', paths: ['Söhne.otf'] }))
})
