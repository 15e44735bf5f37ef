import { waveFile } from 'platform/gateway'
import { speak } from '../../workers'
import type { PageLayout, TextBlock } from '../PageLayout'

const rate = 22_050
const headerLength = 44

/** A voice that reads what a page of a film says while it is there to be read, as a WAV file as long as the page. */
export async function voiceOver({ blocks }: PageLayout, seconds: number): Promise<Uint8Array> {
  const samples = new Float32Array(Math.round(seconds * rate))
  const texts = blocks.filter((block): block is TextBlock => block.kind === 'text')
  for (const from of new Set(texts.map(({ time }) => time?.from ?? 0))) {
    const together = texts.filter(({ time }) => (time?.from ?? 0) === from)
    const said = together.map(({ text }) => text.replaceAll('\n', '. ')).join('. ')
    const room = (together[0]?.time?.seconds ?? seconds) - lead - pause
    const spoken = await spokenWithin(said, room)
    samples.set(spoken, Math.round((from + lead) * rate))
  }
  return waveFile(samples, rate)
}

/** One sees something before one hears of it, and takes a breath before the next. */
const lead = 0.3
const pause = 0.1
/** Letters that anybody says in a second. */
const fastest = 40
const paces = [1, 1.2, 1.4]

/** As calmly as there is time for. Of what would be too much even so, nothing is said. */
async function spokenWithin(text: string, seconds: number): Promise<Float32Array> {
  for (const speed of text.trim() && text.length < seconds * fastest ? paces : []) {
    const { bytes } = await speak({ text, speed })
    const length = (bytes.length - headerLength) / 2
    if (length / rate > seconds) continue
    const view = new DataView(bytes.buffer, bytes.byteOffset + headerLength)
    return Float32Array.from({ length }, (_, index) => view.getInt16(index * 2, true) / 32_768)
  }
  return new Float32Array()
}
