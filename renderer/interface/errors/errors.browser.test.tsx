/*
 * Drives both error boundaries through one shared switch: `failure` decides whether `Content`
 * throws when it is next drawn. Each test sets it, draws, reads the alert, then clears it before
 * the step that has to recover, since a retry with the switch still set only fails again. Console
 * errors are silenced and collected, so that the log can be counted.
 */
import { show } from 'renderer/interface/testing'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { EditorErrorBoundary, RegionErrorBoundary } from '../index'

const log = vi.spyOn(console, 'error')
/**
 * Flattening mixes the messages with the traces and stacks logged beside them; the prefix picks
 * out the boundaries' own messages.
 */
const logged = () => log.mock.calls.flat().filter((text) => typeof text === 'string' && text.startsWith('[brisel]'))
// The reset drops the silent implementation along with the calls, so it has to be set again.
beforeEach(() => void log.mockReset().mockImplementation(() => {}))

let failure: unknown
const Content = ({ text }: { readonly text: string }) => {
  if (failure) throw failure
  return <p>{text}</p>
}

test('a region that fails says so, and comes back when it is tried again or shows something else', async () => {
  const go = vi.fn()
  const region = (resetKey: string) => (
    <>
      <RegionErrorBoundary name="the chats" resetKey={resetKey} back={{ label: 'Back to home', go }} compact>
        <Content text={resetKey} />
      </RegionErrorBoundary>
      <p>The rest</p>
    </>
  )
  failure = 'plain text'
  const draw = show(region('one'))
  const notice = page.getByRole('alert')
  await expect.element(notice).toHaveTextContent('This part couldn’t be shownplain text')
  await expect.element(page.getByText('The rest')).toBeVisible()
  await page.getByRole('button', { name: 'Back to home' }).click()
  expect(go).toHaveBeenCalledOnce()

  await page.getByRole('button', { name: 'Try again' }).click()
  // One entry comes from the first drawing and one from the retry, which failed because `failure`
  // was still set.
  expect(logged()).toEqual(Array(2).fill('[brisel] the chats could not be shown'))
  failure = undefined
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect.element(page.getByText('one')).toBeVisible()

  failure = new Error('Again.')
  // The key stays 'one', so this only makes the content throw again; the change to 'two' below is
  // what brings it back.
  draw(region('one'))
  await expect.element(notice).toHaveTextContent('Again.')
  failure = undefined
  draw(region('two'))
  await expect.element(page.getByText('two')).toBeVisible()
})

test('an editor that fails gets its next chance with its next key, and when the host is back', async () => {
  const editor = (key: string) => (
    <EditorErrorBoundary resetKey={key}>
      <Content text={key} />
    </EditorErrorBoundary>
  )
  failure = new Error('No more memory.')
  const draw = show(editor('one'))
  await expect.element(page.getByRole('alert')).toHaveTextContent('Editor needs attentionNo more memory.')
  failure = undefined
  draw(editor('two'))
  await expect.element(page.getByText('two')).toBeVisible()

  failure = new Error('Brisel is not running.')
  // With the key unchanged, only the `online` event further down can start the retry.
  draw(editor('two'))
  await expect.element(page.getByRole('alert')).toHaveTextContent('Brisel is not running.')
  failure = undefined
  window.dispatchEvent(new Event('online'))
  await expect.element(page.getByText('two')).toBeVisible()
})
