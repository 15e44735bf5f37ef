/*
 * Collects the lines a window adds for people who listen, and compares them as whole lists, so a
 * line too many fails as much as a missing one. `listenTo` puts an observer into the page and
 * returns a function that hands over what was heard since the last call. One long test then goes
 * through questions, a turn, an export, a generation and a question from another design, emptying
 * the list after each part. The agent is moved by `workUntil`, so each part ends at a known point.
 */
import type { Page } from 'playwright'
import { button, editorIsFree } from 'tools/testing/inStudio'
import { expect, test } from 'vitest'
import { startStudio, workUntil } from './startStudio'

/** Notes what the window says to whoever listens. An open modal dialog silences all but itself. */
async function listenTo(page: Page): Promise<() => Promise<readonly string[]>> {
  // The list and the observer live in the page, so they would be lost on a reload.
  await page.evaluate(() => {
    const heard: string[] = []
    Object.assign(window, { heard })
    const isHeard = (line: Element) => {
      // With no modal open, `every` holds for the empty list, and being inside a status region is
      // enough. With several open, the line has to be inside each of them.
      const modals = [...document.querySelectorAll('dialog:modal')]
      return line.closest('[role="status"]') && modals.every((modal) => modal.contains(line))
    }
    // Only added paragraphs count. A change of text within a paragraph that is already there isn't
    // noted.
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes)
        for (const node of addedNodes)
          if (node instanceof HTMLElement && node.matches('.visually-hidden > p') && isHeard(node))
            heard.push(node.textContent)
    }).observe(document.body, { childList: true, subtree: true })
  })
  // `splice(0)` returns the lines and empties the list in one go, so none is given twice or lost
  // between two calls.
  return () => page.evaluate(() => (window as unknown as { heard: string[] }).heard.splice(0))
}

test('whoever listens hears questions, a whole turn, an export, a generation, and what another design waits for', async () => {
  const studio = await startStudio()
  const page = await studio.open()
  const heard = await listenTo(page)
  const brief = page.getByLabel('Design brief')
  // The scenario and the stepping have to be set before the brief is sent, as the turn starts with
  // it.
  await studio.control({ do: 'scenario', names: ['questions'] })
  await studio.control({ do: 'step' })
  await brief.fill('A poster for a jazz night')
  await brief.press('Enter')
  await page.getByLabel('Message your agent').waitFor()
  const questions = page.getByRole('region', { name: 'Design questions' })
  await workUntil(studio, page, questions)
  expect(await heard()).toEqual([
    'Thinking',
    'Reading design guidance',
    'The agent asks: How should it feel? Question 1 of 3',
  ])

  // One round for each of the three questions. Moving on to the second and third adds no line,
  // since the next list begins with Thinking.
  for (const next of ['Next', 'Next', 'Submit']) {
    await questions.locator('input').first().press('Space')
    // An exact name, because Playwright otherwise also accepts longer names that contain the word.
    await questions.getByRole('button', { name: next, exact: true }).press('Enter')
  }
  await questions.waitFor({ state: 'detached' })
  await workUntil(studio, page, page.getByText('Suggested next'))
  expect(await heard()).toEqual([
    'Thinking',
    'Writing a response',
    'Generating images',
    'Collecting generated images',
    'Creating your design',
    'Checking design quality',
    'You can edit now',
    'Jazz night is ready. Everything on it can be edited.',
  ])

  await editorIsFree(page)
  await button(page, 'File').press('Enter')
  await button(page, 'Export PNG').press('Enter')
  await page.locator('.window-notices').getByText('Exported Jazz night.png').waitFor()
  expect(await heard()).toEqual(['Exporting…', 'Exported Jazz night.png to exports'])

  await button(page, 'AI').press('Enter')
  await page.getByRole('textbox', { name: 'Prompt' }).fill('A harbour at night')
  await button(page, 'Generate').press('Enter')
  const cost = page.getByRole('alertdialog', { name: 'Generating costs credits' })
  await cost.getByRole('button', { name: 'Generate' }).press('Enter')
  // The line is meant for the ear, so being in the document is enough; it need not count as
  // visible.
  await page.getByText('Image generated').waitFor({ state: 'attached' })
  expect(await heard()).toEqual(['Generating…', 'Image generated'])

  await button(page, /^Back to/).click()
  await button(page, 'New').click()
  await studio.control({ do: 'scenario', names: ['permission'] })
  await brief.fill('A poster for a bee market')
  await brief.press('Enter')
  await page.getByLabel('Message your agent').waitFor()
  await button(page, /^Back to/).click()
  // Throws away what was said on the way here, so that the last list holds just what comes from
  // the other design.
  await heard()
  const setups = [{ id: 'filmstrip', label: 'Carousel', useWhen: 'Posts that people swipe through' }]
  // Opens a dialog over the window. The agent's question has to be announced inside it, or
  // `isHeard` would drop the line.
  await studio.control({ do: 'chooseSetup', choice: { id: 'menu', title: 'Menu', suggested: 'filmstrip', setups } })
  await workUntil(studio, page, page.getByRole('dialog').getByText('The agent asks:'))
  // The line starts with the name of the design, because the person is no longer looking at it.
  expect(await heard()).toEqual(['A poster for a bee market: The agent asks: Allow notes to run update_page?'])
})
