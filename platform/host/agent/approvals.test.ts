/*
 * Plays a whole conversation in manual mode, from the brief over skipped questions to two
 * approvals, and measures the largest letters on each page. One run without notes gives the sizes
 * to compare with.
 */
import type { Design } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { contentsOf, isText, openScene, pagesIn } from '../design/scene/OpenScene'
import { begin, windowWithAgent } from '../testing/agentWindow'

/** The largest letters of each page. */
const sizesIn = ({ scene }: Design) => {
  const open = openScene(scene!)
  return pagesIn(open).map((page) =>
    Math.max(...contentsOf(open, page).flatMap((block) => (isText(block) ? block.values['text/fontSize'] : []))),
  )
}

test('a note is heeded before the next approval, and one for the other slides leaves the approved one alone', async () => {
  const window = await windowWithAgent()
  const brief = 'Presentation “Green hands”. Slide 2: Plants: tomatoes, beans and peas. Slide 3: Tools: spade and rake'
  const made = async (...notes: readonly [string, string]) => {
    const { id, tabId } = await begin(window, brief, 'manual')
    // A message is answered only once the window is idle, shows this design and holds more than
    // one message, so each next step has to wait for this.
    const waits = async () =>
      (await window.until(({ active, busy }) => !busy && active?.id === id && active.messages!.length > 1)).active!
    const { questionnaire } = await waits()
    await window.invoke('answerQuestionnaire', { id, questionnaireId: questionnaire!.id, answers: {}, skipped: true })
    await waits()
    await window.invoke('approveCheckpoint', { id, tabId, note: notes[0] })
    const [cover] = sizesIn(await waits())
    await window.invoke('approveCheckpoint', { id, tabId, note: notes[1] })
    // The cover is measured after the first note and again with all pages after the second, which
    // makes four sizes for three slides.
    return [cover!, ...sizesIn(await waits())]
  }
  const usual = await made('', '')
  const noted = await made('Make the headline smaller', 'use more whitespace on the other slides')
  expect(noted.map((size, place) => size < usual[place]! * 0.9)).toEqual([true, true, true, true])
  // The second note speaks of the other slides, so the cover must keep exactly the size it had
  // when it was approved.
  expect(noted[1]).toBe(noted[0])
})
