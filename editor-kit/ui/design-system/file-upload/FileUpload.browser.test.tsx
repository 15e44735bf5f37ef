/*
 * Checks that a file input still delivers its files after React has removed it from the page, as
 * can happen while a file dialog is open.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { FileUpload } from '.'

test('files arrive that are chosen after the button has been drawn anew', async () => {
  const onFileChanged = vi.fn()
  const choice = (key: string) => (
    <FileUpload key={key} name="add" onFileChanged={onFileChanged}>
      Add
    </FileUpload>
  )
  // The changed key makes React unmount the first input and mount another, while `asked` still
  // holds the first.
  const { draw } = await showPart(choice('one'))
  const asked = page.getByLabelText('Add').element() as HTMLInputElement
  draw(choice('other'))
  await expect.poll(() => asked.isConnected).toBe(false)

  const chosen = new DataTransfer()
  chosen.items.add(new File(['…'], 'plum.txt'))
  asked.files = chosen.files
  asked.dispatchEvent(new Event('change', { bubbles: true }))
  expect(onFileChanged.mock.calls[0]?.[0]).toMatchObject([{ name: 'plum.txt' }])
})
