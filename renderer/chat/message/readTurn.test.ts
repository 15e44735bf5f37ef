/*
 * Tests how a turn is read into what the chat shows: its heading, its live end, whether it appears
 * at all, its next steps and its usage text. Messages are plain objects with times in
 * milliseconds, and the current time is passed in, so no clock has to be faked.
 */
import type { Message, MessageProgress, TimelineItem } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { headlineText, readTurn } from './readTurn'
import { turnUsageText } from './turnUsageText'

/**
 * 100 seconds after the start at 0, which is why running turns read 1m 40s.
 */
const now = 100_000
const message = (progress: MessageProgress | null, timeline?: TimelineItem[], content = ''): Message => ({
  role: 'assistant',
  content,
  progress,
  timeline,
})
/**
 * The start is 0, so the seconds given are also the duration.
 */
const ran = (label: string, seconds: number): MessageProgress => ({ label, startedAt: 0, finishedAt: seconds * 1000 })
const inspecting: TimelineItem = { type: 'activity', label: 'Inspecting your design' }

// A turn's end overrides the message's own: with finishedAt null a message finished after 10
// seconds still counts up to now, and with 50,000 it reads 50s. Without a start, or with an
// implausible duration of a day, the time is left out.
test.each<[heading: string | undefined, progress: MessageProgress | null, turn?: Parameters<typeof readTurn>[1]]>([
  ['Working for 1m 40s', { label: 'Writing a response', startedAt: 0 }],
  ['Worked for 45s', ran('Done', 45)],
  ['Worked', { label: 'Done', finishedAt: now }],
  // The clock was set to the next day.
  ['Worked', ran('Done', 24 * 3600)],
  ['Interrupted · 12s', ran('Failed', 12)],
  ['Timed out · 1m 5s', ran('Timed out', 65)],
  // A relay message carried the turn on: its first message tells of the whole.
  ['Working for 1m 40s', ran('Done', 10), { end: { finishedAt: null, label: '' } }],
  ['Stopped · 50s', ran('Done', 10), { end: { finishedAt: 50_000, label: 'Stopped' } }],
  [undefined, ran('Done', 10), { continued: true }],
  [undefined, null],
])('%s', (heading, progress, turn = {}) => {
  const headline = readTurn(message(progress, [inspecting]), turn, false)?.headline
  expect(headline ? headlineText(headline, now) : undefined).toBe(heading)
})

// When the label equals that of the last item, that item itself is the live end and no working
// line is added. A different label gets its own line, an empty one becomes "Thinking", and a
// handover takes precedence over the matching item.
test.each<[shown: string, label: string, handedOver: boolean, items: TimelineItem[]]>([
  ['the step itself', 'Inspecting your design', false, [inspecting]],
  ['Creating your design', 'Creating your design', false, [inspecting]],
  ['Writing…', 'Writing a response', false, []],
  ['Thinking', '', false, []],
  ['Finishing up — you can edit now', 'Inspecting your design', true, [inspecting]],
])('a running turn ends with %s', (shown, label, handedOver, items) => {
  const view = readTurn(message({ label, startedAt: 0 }, items), {}, handedOver)
  // "the step itself" is no text of the view, just this table's word for endsLive.
  expect(view?.endsLive ? 'the step itself' : view?.working?.text).toBe(shown)
})

test('a finished turn without a word, a step or a notice is not shown', () => {
  const blank: TimelineItem = { type: 'text', text: ' \n' }
  expect(readTurn(message(ran('Done', 1), [blank]), {}, false)).toBeNull()
  // The same blank timeline is shown once a notice comes with it.
  expect(readTurn(message({ ...ran('Failed', 1), notice: 'No credits left.' }, [blank]), {}, false)).not.toBeNull()
  // With an empty timeline the content stands in as a single text item.
  expect(readTurn(message(null, [], 'Hello'), {}, false)?.items).toEqual([{ type: 'text', text: 'Hello' }])
})

test('only the latest suggestions count, wherever they stand', () => {
  const suggest = (label: string): TimelineItem => ({
    type: 'nextSteps',
    steps: [{ kind: 'improve', label, prompt: label }],
  })
  // Both suggestions leave the items, the outdated one included, and the steps come from the later
  // one.
  const view = readTurn(message(ran('Done', 1), [suggest('Old'), inspecting, suggest('New'), inspecting]), {}, false)
  expect(view?.steps.map(({ label }) => label)).toEqual(['New'])
  expect(view?.items).toEqual([inspecting, inspecting])
})

test('usage is told as far as it is known', () => {
  // The NaN output and the null tool time are left out of the text, not shown as zero. 950 stays
  // as it is, while 12,000 is shortened to 12k and 65,000 ms becomes 1m 5s.
  const usage = { requests: 3, input: 950, cachedInput: 12_000, output: Number.NaN, modelMs: 65_000, toolMs: null }
  expect(turnUsageText({ label: '', tokens: 18_400, usage })).toBe(
    '18k tokens · 3 requests\nInput: 950 fresh · 12k cached\nTime: 1m 5s model',
  )
  expect(turnUsageText({ label: '' })).toBeUndefined()
})
