/*
 * Remaps the timeline of a page's texts: the distinct start times cut it into spans, spans with a
 * meant text are weighted, and all are scaled to fill the same total. Starts and ends then pass
 * through one mapping, so order is kept.
 */
import type { Block } from 'platform/engine-module/scene-form'
import { contentsOf, isText, type OpenScene } from './OpenScene'

const muchLonger = 1.6

/** Shows some texts of a film's page for longer; the others make room for them, and the film stays as long as it is. */
export function giveTime(open: OpenScene, page: Block, isMeant: (text: Block) => boolean): void {
  const texts = contentsOf(open, page).filter(isText)
  const whole = page.values['playback/duration']
  const starts = [...new Set(texts.map(({ values }) => values.timeOffset))].sort((a, b) => a - b)
  const spans = starts.map((from, at) => {
    const isLonger = texts.some((text) => text.values.timeOffset === from && isMeant(text))
    return { from, length: (starts[at + 1] ?? whole) - from, by: isLonger ? muchLonger : 1 }
  })
  const [first] = starts
  // With one span there is no other to take time from.
  if (first === undefined || spans.length < 2) return
  // Starts 0, 2, 4 in 6 seconds with the middle meant: 6 / 7.2 gives spans of about 1.67, 2.67 and
  // 1.67.
  const scale = (whole - first) / spans.reduce((sum, { length, by }) => sum + length * by, 0)
  const moved = (time: number) =>
    spans.reduce(
      (sum, { from, length, by }) => sum + Math.min(length, Math.max(0, time - from)) * by * scale,
      Math.min(time, first),
    )
  for (const text of texts) {
    const { timeOffset, 'playback/duration': length } = text.values
    const from = moved(timeOffset)
    open.blocks.write(text, 'timeOffset', from)
    open.blocks.write(text, 'playback/duration', moved(timeOffset + length) - from)
  }
}
