/*
 * Walks through a questionnaire of two questions, mostly by keyboard, in a real browser. The steps
 * build on each other: an option is chosen, the card is replaced halfway, sending is tried while
 * the agent is busy, then fails once and at last succeeds. The shared `drafts` map carries the
 * answers across the replacement.
 */
import type { Questionnaire } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { QuestionnaireCard } from './QuestionnaireCard'
import type { QuestionnaireDraft } from './questionnaireDraft'

const questionnaire: Questionnaire = {
  id: 'q',
  questions: [
    { id: 'tone', title: 'Which tone?', options: ['Calm', 'Loud'] },
    { id: 'place', title: 'Where is it seen?', options: ['Shop', 'Phone'], multiSelect: true },
  ],
}

test('the questions are answered with the keyboard, and a card built anew goes on where the person was', async () => {
  // Lives outside the cards, so it outlasts each of them.
  const drafts = new Map<string, QuestionnaireDraft>()
  // The first submission is refused and later ones go through, which lets one test cover both the
  // error and the second try.
  const onSubmit = vi.fn().mockRejectedValueOnce(new Error('The editor is saving.')).mockResolvedValue(undefined)
  // A different key makes React discard the old card with its state and build a new one.
  const card = (key: string, waiting: boolean) => (
    <QuestionnaireCard key={key} {...{ questionnaire, waiting, onSubmit, drafts }} disabled={false} />
  )
  const drawAgain = show(card('first', true))

  // An own answer was begun and given up for an option: a press in its field brings it back, going past it doesn't.
  await page.getByRole('textbox').fill('Like our shop')
  await page.getByRole('radio', { name: 'Loud' }).click()
  // From the checked radio, Tab goes to the text field and then to "Skip"; Shift+Tab returns to
  // the field. Focus has thus entered the field twice without a click.
  await userEvent.keyboard('{Tab}{Tab}{Shift>}{Tab}{/Shift}')
  await expect.element(page.getByRole('radio', { name: 'Loud' })).toBeChecked()
  await page.getByRole('textbox').click()
  await expect.element(page.getByRole('radio', { name: 'Other' })).toBeChecked()
  await page.getByRole('radio', { name: 'Loud' }).click()
  // Text field, "Skip", "Next": three stops, as a radio group counts as one.
  await userEvent.keyboard('{Tab}{Tab}{Tab}')
  await expect.element(page.getByRole('button', { name: 'Next', exact: true })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('heading')).toHaveTextContent('Where is it seen?')
  // Focus has moved to the new question's answers, so a single Tab reaches "Shop" and the space
  // ticks it.
  await userEvent.keyboard('{Tab} ')

  drawAgain(card('second', true))
  await expect.element(page.getByRole('checkbox', { name: 'Shop' })).toBeChecked()
  const submit = page.getByRole('button', { name: 'Submit' })
  await expect.element(submit).toHaveAttribute('title', 'The agent is still responding')
  // Forced, so that the press is made without waiting for the button to count as enabled.
  await submit.click({ force: true })
  expect(onSubmit).not.toHaveBeenCalled()

  drawAgain(card('second', false))
  await submit.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('The editor is saving.')
  // A refused submission keeps the draft, so nothing has to be answered again.
  expect(drafts.size).toBe(1)
  await submit.click()
  // A single choice is sent as a string, a multiple one as a list.
  expect(onSubmit).toHaveBeenLastCalledWith({ tone: 'Loud', place: ['Shop'] }, false)
  // The entry leaves the map only after the promise resolves, hence the wait.
  await vi.waitFor(() => expect(drafts.size).toBe(0))
})
