/*
 * Checks the measuring of GIF, APNG, Lottie and TIFF on tiny files that are put together byte by
 * byte. The helpers lay out just the fields that the parsers read, and plant bytes that would
 * mislead a parser which failed to skip a block.
 */
import { expect, test, vi } from 'vitest'
import { measureApng } from './measureApng'
import { measureGif } from './measureGif'
import { measureLottie } from './measureMediaFile'
import { measureTiff } from './measureTiff'

const bytesOf = (parts: readonly (string | readonly number[])[]) =>
  new DataView(
    Uint8Array.from(parts.flatMap((part) => (typeof part === 'string' ? [...part].map((c) => c.charCodeAt(0)) : part)))
      .buffer,
  )

/** Of 5 by 3 pixels; nothing for frames without a delay of their own. */
function gif(...delays: (number | undefined)[]) {
  // The 0x3b near the end is picture data; taken for the trailer, it would end the file after one
  // frame.
  const frame = [0x2c, 0, 0, 0, 0, 5, 0, 3, 0, 0, 2, 1, 0x3b, 0]
  const control = (delay: number) => [0x21, 0xf9, 4, 0, delay, 0, 0, 0]
  // Holds two bytes that look like the start of a picture and must not be counted.
  const comment = [0x21, 0xfe, 2, 0x2c, 0x2c, 0]
  const frames = delays.flatMap((delay) => [...(delay === undefined ? [] : control(delay)), ...frame])
  return ['GIF89a', [5, 0, 3, 0, 0x80, 0, 0, 1, 2, 3, 4, 5, 6, ...comment, ...frames, 0x3b]] as const
}

const big = (value: number, length: number) =>
  Array.from({ length }, (_, at) => (value >> (8 * (length - at - 1))) & 255)
/**
 * Four zeros take the place of the checksum, which is stepped over and not checked.
 */
const chunk = (type: string, data: readonly number[]) => [big(data.length, 4), type, data, [0, 0, 0, 0]]
const png = (...chunks: readonly (string | readonly number[])[][]) =>
  bytesOf([[137], 'PNG', [13, 10, 26, 10], ...chunk('IHDR', [...big(6, 4), ...big(4, 4)]), ...chunks.flat()])
const frame = (numerator: number, denominator: number) =>
  chunk('fcTL', [...Array<number>(20).fill(0), ...big(numerator, 2), ...big(denominator, 2), 0, 0])

test('moving pictures last as long as their frames', () => {
  const [width, height] = [5, 3]
  // The delays add up to 20 + 10 + 5 hundredths, as 0 counts as 10.
  expect(measureGif(bytesOf(gif(20, 0, 5)))).toEqual({ width, height, duration: 0.35 })
  expect(measureGif(bytesOf(gif(undefined, undefined))).duration).toBe(0)
  const broken = bytesOf(gif(20, 30)).buffer
  // The cut at 44 falls in the first picture, after its header, so its 20 hundredths still count.
  expect(measureGif(new DataView(broken.slice(0, 44)))).toEqual({ width, height, duration: 0.2 })
  expect(() => measureGif(bytesOf(['GIF']))).toThrow('Not a valid GIF file')

  const animated = png(
    chunk('acTL', [0]),
    frame(1, 0),
    chunk('IDAT', [9]),
    frame(0, 10),
    frame(1, 2),
    chunk('IEND', []),
  )
  // 1/0 is read as 1/100, 0/10 as the usual 10 hundredths and 1/2 as 50, together 61.
  expect(measureApng(animated)).toEqual({ width: 6, height: 4, duration: 0.61 })
  // Picture data ahead of acTL makes it a still picture, whatever follows.
  expect(measureApng(png(chunk('IDAT', [9]), chunk('acTL', [0]), frame(1, 1))).duration).toBe(0)
  expect(() => measureApng(bytesOf([[137], 'PNG', [13, 10, 26, 10]]))).toThrow('missing or has invalid IHDR')

  expect(measureLottie({ w: 10, h: 20, fr: 30, ip: 10, op: 70, layers: [] })).toEqual({
    width: 10,
    height: 20,
    duration: 2,
  })
  expect(() => measureLottie({ w: 10, h: 20, fr: 30, op: 70 })).toThrow('only supported for Lottie')
})

test('a TIFF says its size in either byte order', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const entry = (tag: number, value: number) => [...big(tag, 2), 0, 3, 0, 0, 0, 1, ...big(value, 2), 0, 0]
  // The second width, 7, must not replace 300.
  const entries = [...entry(256, 300), ...entry(257, 200), ...entry(256, 7)]
  const header = ['MM', [0, 42, 0, 0, 0, 8, 0, 3]] as const
  expect(measureTiff(bytesOf([...header, entries]))).toEqual({ width: 300, height: 200, duration: 0 })
  // In this order the bytes 44, 1 mean 44 + 256 = 300.
  const little = [
    'II',
    [42, 0, 8, 0, 0, 0, 2, 0, 0, 1, 3, 0, 1, 0, 0, 0, 44, 1, 0, 0, 1, 1, 3, 0, 1, 0, 0, 0, 200, 0, 0, 0],
  ] as const
  expect(measureTiff(bytesOf(little))).toEqual({ width: 300, height: 200, duration: 0 })
  // Three entries are announced and none follows, so the read runs past the end and throws.
  expect(() => measureTiff(bytesOf(header))).toThrow()
})
