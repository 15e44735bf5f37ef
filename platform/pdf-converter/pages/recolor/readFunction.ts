/*
 * Turns a PDF function of one input into a closure that can be called for any place. readFunction
 * checks the domain and readerOf picks the kind: samples, a power curve between two ends, or a
 * chain whose parts go through readFunction again. Whatever can't be read gives undefined at
 * building time, and one such part makes its whole list or chain unreadable.
 */
import { PDFArray, PDFDict, type PDFObject, PDFRawStream } from 'pdf-lib'
import { entry, listOf, numberIn, numbersOf } from '../../file/objects'
import { plainBytes } from '../../file/streams'

/** Gives one or several numbers for one, each within its bounds. */
type ReadFunction = (place: number) => readonly number[]

/** A function of a file, or a list of them for each colour. Nothing for kinds that are too rare to be read here. */
export function readFunction(value: PDFObject | undefined): ReadFunction | undefined {
  if (value instanceof PDFArray) {
    const parts = listOf(value).map(readFunction)
    // The results are joined in list order, so three functions of one output give three numbers.
    return parts.every((part) => part !== undefined) ? (place) => parts.flatMap((part) => part(place)) : undefined
  }
  const dict = value instanceof PDFRawStream ? value.dict : value
  if (!value || !(dict instanceof PDFDict)) return undefined
  // A second pair in the domain means a second input, which one place can't serve.
  const [from = 0, to = 1, ...others] = numbersOf(entry(dict, 'Domain'))
  if (others.length > 0) return undefined
  const read = readerOf(value, dict, from, to)
  return read && ((place) => read(Math.min(to, Math.max(from, place))))
}

function readerOf(value: PDFObject, dict: PDFDict, from: number, to: number): ReadFunction | undefined {
  switch (numberIn(dict, 'FunctionType')) {
    case 0:
      return value instanceof PDFRawStream ? sampled(value, from, to) : undefined
    case 2:
      return between(dict)
    case 3:
      return stitched(dict, from, to)
    default:
      return undefined
  }
}

/**
 * Maps a place linearly from one stretch to another. A stretch without length gives its first
 * value instead of dividing by zero.
 */
const along = (place: number, [from, to]: readonly [number, number], [first, last]: readonly [number, number]) =>
  to === from ? first : first + ((place - from) * (last - first)) / (to - from)

/**
 * Pairs lie flat in PDF arrays: index 1 reads items 2 and 3. Missing ones become 0 and 1.
 */
const pairAt = (numbers: readonly number[], index: number): readonly [number, number] => [
  numbers[index * 2] ?? 0,
  numbers[index * 2 + 1] ?? 1,
]

function between(dict: PDFDict): ReadFunction {
  const [start, end] = [numbersOf(entry(dict, 'C0')), numbersOf(entry(dict, 'C1'))]
  const power = numberIn(dict, 'N') ?? 1
  const first = start.length > 0 ? start : [0]
  // From 0 to 1 with a power of 2, the place 0.5 gives 0.25.
  return (place) => first.map((value, index) => value + place ** power * ((end[index] ?? 1) - value))
}

function stitched(dict: PDFDict, from: number, to: number): ReadFunction | undefined {
  const parts = listOf(entry(dict, 'Functions')).map(readFunction)
  const [bounds, encode] = [numbersOf(entry(dict, 'Bounds')), numbersOf(entry(dict, 'Encode'))]
  const last = parts.at(-1)
  if (!last || !parts.every((part) => part !== undefined)) return undefined
  return (place) => {
    // A place on a bound belongs to the part after it. With a bound at 0.5, the place 0.25 falls
    // in part 0 and, encoded from 0 to 1, is read there at 0.5; the place 0.5 starts part 1 at 0.
    const found = bounds.findIndex((bound) => place < bound)
    const index = found < 0 ? parts.length - 1 : found
    const stretch = [bounds[index - 1] ?? from, bounds[index] ?? to] as const
    // Somebody else's file may have more bounds than parts.
    const read = parts[index] ?? last
    return read(along(place, stretch, pairAt(encode, index)))
  }
}

/** Samples have eight or sixteen bits nearly everywhere. */
function sampled(stream: PDFRawStream, from: number, to: number): ReadFunction | undefined {
  const { dict } = stream
  const [count = 0] = numbersOf(entry(dict, 'Size'))
  const width = (numberIn(dict, 'BitsPerSample') ?? 0) / 8
  const range = numbersOf(entry(dict, 'Range'))
  const bytes = plainBytes(stream)
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const channels = range.length / 2
  // Checked once here, so that the reads below can't run past the end of the view.
  if ((width !== 1 && width !== 2) || count < 1 || bytes.length < count * channels * width) return undefined
  const [encode, decode] = [numbersOf(entry(dict, 'Encode')), numbersOf(entry(dict, 'Decode'))]
  const ends = encode.length > 0 ? pairAt(encode, 0) : ([0, count - 1] as const)
  const sample = (index: number, channel: number) => {
    // Samples lie with all channels of one place together. DataView reads two bytes with the high
    // one first, as PDF stores them.
    const at = (index * channels + channel) * width
    const part = width === 1 ? view.getUint8(at) / 255 : view.getUint16(at) / 65_535
    return along(part, [0, 1], pairAt(decode.length > 0 ? decode : range, channel))
  }
  return (place) => {
    const at = Math.min(count - 1, Math.max(0, along(place, [from, to], ends)))
    // Low stops one before the last sample, so the end still has a neighbour. Of 3 samples over 0
    // to 1, the place 0.25 lies at 0.5, halfway between samples 0 and 1; the place 1 gives low 1,
    // high 2 and exactly the last.
    const low = Math.min(Math.max(0, count - 2), Math.floor(at))
    const high = Math.min(count - 1, low + 1)
    return Array.from({ length: channels }, (_, channel) =>
      along(at, [low, low + 1], [sample(low, channel), sample(high, channel)]),
    )
  }
}
