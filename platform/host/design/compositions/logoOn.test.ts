import { expect, test } from 'vitest'
import { measurePicture } from '../../styles/pictures'
import { logoOn } from './logoOn'

test.each([
  ['#ffffff', 'only.svg'],
  ['#2a7f8e', 'only.svg'],
  // Its symbol would be lost, or its letters.
  ['#d9623a', 'plain.svg'],
  ['#1a1a1a', 'plain.svg'],
])('on %s a logo of a single version shows whole', (ground, file) => {
  const drawing =
    '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="3"><path fill="#d65a31" d="M0 0h3v3z"/><path fill="#111111" d="M4 0h5v3h-5zM4 1h5"/></svg>'
  const only = { ...measurePicture('only.svg', Buffer.from(drawing)), file: 'only.svg', ratio: 3 }
  const plain = { file: 'plain.svg', ratio: 2 }
  expect(logoOn({ light: only, dark: only, plain }, ground).file).toBe(file)
})
