/*
 * Checks how attached files are sorted by what the message says and by whether their bytes can be
 * read. The reader is passed in as a function, so no file is needed on disk.
 */
import { expect, test } from 'vitest'
import { attachedTo } from './attached'

/**
 * The intent is no wish to edit, so whether it becomes the photo to edit hangs on the words of the
 * message alone.
 */
const picture = {
  id: 'a',
  name: 'pier.png',
  ext: 'png',
  kind: 'file',
  intent: 'reference',
  sent: true,
  file: 'a',
} as const
const drawing = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"/>')

test.each([
  ['Edit this photo', true],
  ['Make it warmer', true],
  ['crop this', true],
  ['Schneide das Foto zu', true],
  ['A poster for the harbour run. Crop the photo', false],
  ['Harbour run', false],
  ['', false],
])('“%s” is about the picture itself: %s', (text, isAboutPicture) => {
  expect(attachedTo(text, [picture], () => drawing).photo !== undefined).toBe(isAboutPicture)
})

const pixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
)
/** A preview with its end, then a frame of one pixel whose scan goes on. */
const photo = Buffer.from('ffd8ffe1000affd8ffda0000ffd9ffc0000b080001000101011100ffda000811', 'hex')

// Each kind is tried whole and cut: the PNG loses its last twelve bytes, the photo lacks the two
// that end it.
test.each([
  ['a whole one', pixel, false],
  ['one that was cut off', pixel.subarray(0, -12), true],
  ['a photo', Buffer.concat([photo, Buffer.from([0xff, 0xd9])]), false],
  ['a photo that was cut off', photo, true],
  ['something else', Buffer.from('no picture'), true],
])('a picture that can’t be opened is on no page: %s', (_, content, isDamaged) => {
  const { pictures, damaged } = attachedTo('Harbour run', [picture], () => content)
  expect([pictures, damaged]).toEqual(isDamaged ? [[], ['pier.png']] : [['a'], []])
})
