import { expect, test } from 'vitest'
import { attachedTo } from './attached'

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

test('a picture that can’t be opened is on no page', () => {
  const { pictures, photo, damaged } = attachedTo('Make it warmer', [picture], () => Buffer.from('no picture'))
  expect([pictures, photo, damaged]).toEqual([[], undefined, ['pier.png']])
})
