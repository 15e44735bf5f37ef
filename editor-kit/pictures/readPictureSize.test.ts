/*
 * Builds tiny JPEG and PNG files byte by byte and checks that their sizes come out the right way
 * up. The same camera's note goes into both formats, wrapped once as a JPEG segment and once as a
 * PNG chunk.
 */
import { expect, test } from 'vitest'
import { readPictureSize } from './readPictureSize'

/**
 * The length counts its own two bytes, and its high byte is fixed at 0, so the content may have at
 * most 253 bytes.
 */
const segment = (marker: number, content: readonly number[]) => [0xff, marker, 0, content.length + 2, ...content]
const letters = (text: string) => [...text].map((letter) => letter.charCodeAt(0))

/** How a camera was held, as it notes it itself. */
const held = (orientation: number, directory = 8) => [
  ...letters('MM\0*'),
  ...[0, 0, 0, directory, 0, 1],
  ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0],
]
const note = (orientation: number, directory?: number) =>
  segment(0xe1, [...letters('Exif\0\0'), ...held(orientation, directory)])
const description = segment(0xe1, letters('http://ns.adobe.com/xap/1.0/\0'))
/** 400 pixels wide, 200 high. */
const frame = segment(0xc0, [8, 0, 200, 400 >> 8, 400 & 0xff, 3])

// The damaged note points 200 bytes on from its start, past the end of the 44 bytes of that photo,
// and so turns nothing.
test.each([
  ['as it is', [], 400],
  ['on its side, with another kind of note behind that', [...note(6), ...description], 200],
  ['upside down', note(3), 400],
  ['with a damaged note', note(6, 200), 400],
  ['with bytes that fill up', [0xff, 0xff], 400],
])('a photo is measured the right way up: %s', (_, notes, width) => {
  const photo = Uint8Array.from([0xff, 0xd8, ...notes, ...frame])
  // The sides add up to 600: a width of 200 goes with a height of 400.
  expect(readPictureSize(photo)).toEqual({ width, height: 600 - width })
})

test('a PNG is turned by its note, too', () => {
  const chunk = (kind: string, content: readonly number[]) => [
    ...[0, 0, 0, content.length],
    ...letters(kind),
    ...content,
    ...[0, 0, 0, 0],
  ]
  // The width's bytes 0, 0, 1, 0 make 256.
  const head = chunk('IHDR', [0, 0, 1, 0, 0, 0, 0, 9, 8, 6, 0, 0, 0])
  const file = (...chunks: readonly number[]) => Uint8Array.from([...letters('\x89PNG\r\n\x1a\n'), ...head, ...chunks])
  expect(readPictureSize(file(...chunk('eXIf', held(6)), ...chunk('IDAT', [])))).toEqual({ width: 9, height: 256 })
  expect(readPictureSize(file())).toEqual({ width: 256, height: 9 })
})
