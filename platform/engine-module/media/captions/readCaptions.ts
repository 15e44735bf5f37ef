import { Failure } from '../../native/Failure'

/** A line of a subtitle file. Times are seconds. */
interface Cue {
  readonly start: number
  readonly end: number
  readonly text: string
}

const time = String.raw`(?:(\d+):)?(\d{1,2}):(\d{1,2})[.,](\d{1,3})`
const timing = new RegExp(`^\\s*${time}\\s+-->\\s+${time}`)

const entities: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  nbsp: '\u00a0',
  lrm: '\u200e',
  rlm: '\u200f',
}

/** Reads SubRip and WebVTT files, in the order in which their lines are seen. */
export function readCaptions(bytes: Uint8Array): readonly Cue[] {
  const blocks = decoded(bytes)
    .replace(/\r\n?/g, '\n')
    .split(/\n{2,}/)
  const cues = blocks.flatMap((block) => {
    const lines = block.split('\n')
    const at = lines.findIndex((line) => timing.test(line))
    const numbers = timing.exec(lines[at] ?? '')?.slice(1)
    if (!numbers) return []
    const text = plain(lines.slice(at + 1).join('\n')).trim()
    const [start, end] = [seconds(numbers.slice(0, 4)), seconds(numbers.slice(4))]
    return text && end > start ? [{ start, end, text }] : []
  })
  if (cues.length === 0) throw new Failure('The file holds no subtitles that can be read.')
  return cues.toSorted((a, b) => a.start - b.start)
}

/** Old files are often written in other ways than new ones. */
function decoded(bytes: Uint8Array): string {
  const [first, second] = bytes
  if (first === 0xff && second === 0xfe) return new TextDecoder('utf-16le').decode(bytes)
  if (first === 0xfe && second === 0xff) return new TextDecoder('utf-16be').decode(bytes)
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
  } catch {
    return new TextDecoder('windows-1252').decode(bytes)
  }
}

const seconds = ([hours = '0', minutes, rest, fraction]: readonly (string | undefined)[]): number =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(rest) + Number(`0.${fraction}`)

/** Without the marks for slanted, coloured and placed text. */
const plain = (text: string): string =>
  text.replace(/<[^>]*>|\{\\[^}]*\}/g, '').replace(/&(\w+);/g, (whole, name: string) => entities[name] ?? whole)
