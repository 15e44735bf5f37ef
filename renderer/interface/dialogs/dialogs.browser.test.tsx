/*
 * Checks that what is announced while a dialog is open lands in a status element inside that
 * dialog, and that once the dialog is taken away the page itself has a status that speaks again.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { announce, speakIn } from '../announcing/announce'
import { show } from '../testing'
import { ActionDialog } from './ActionDialog'

test('whoever listens hears the window through an open dialog, and after it', async () => {
  onTestFinished(speakIn(document.body))
  const draw = show(
    <ActionDialog heading="Rename" submitLabel="Rename" working={false} onSubmit={() => {}} onClose={() => {}} />,
  )
  announce('Saved')
  await expect.element(page.getByRole('dialog').getByRole('status')).toHaveTextContent('Saved')
  draw(null)
  announce('Poster is ready.')
  await expect.element(page.getByRole('status')).toHaveTextContent('Poster is ready.')
})
