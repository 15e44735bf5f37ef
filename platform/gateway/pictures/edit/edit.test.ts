/*
 * Checks picture editing from both ends: `edited` runs whole edits on a small synthetic picture
 * and looks at the resulting pixels, while the tests of `readWish` only look at how a prompt is
 * understood, without drawing anything. The pixel tests compare a point inside the round thing
 * with one in the corner, so they show separately what happened to the subject and to its ground.
 * Chained prompts feed each result into the next edit, as encoded bytes together with the decoded
 * image.
 */
import { expect, test } from 'vitest'
import { composePicture } from '../composePicture'
import { drawingLibrary } from '../drawingLibrary'
import { encodePicture, onSurface, paintLayers } from '../paintLayers'
import { editPicture } from './editPicture'
import { readWish } from './readWish'

const [side, ground, thing] = [120, [90, 140, 160], [200, 90, 60]]

/** A round thing on a plain ground, changed as the prompts say, one after the other. Tells the colours of its middle and of a corner. */
async function edited(...prompts: string[]) {
  const kit = await drawingLibrary()
  const info = {
    width: side,
    height: side,
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Unpremul,
    colorSpace: kit.ColorSpace.SRGB,
  }
  // Each colour set below has only three numbers, so the fourth byte of every pixel keeps this 255
  // and the picture is opaque.
  const given = new Uint8Array(side * side * 4).fill(255)
  // Index 7260 is column 60 and row 60, the very middle, so it gets the colour of the thing; index
  // 0 is about 85 away and gets that of the ground.
  for (let index = 0; index < side * side; index++)
    given.set(Math.hypot((index % side) - 60, Math.floor(index / side) - 60) < 35 ? thing : ground, index * 4)
  let image = kit.MakeImage(info, given, side * 4)!
  let file = image.encodeToBytes()!
  for (const prompt of prompts) {
    // The file has to go along with the image: the mask of an earlier edit is stored in its bytes
    // and is lost in decoding.
    file = await editPicture({ prompt, seed: 3, pictures: [{ file, image }] })
    image = kit.MakeImageFromEncoded(file)!
  }
  const pixels = image.readPixels(0, 0, info) as Uint8Array
  const at = (x: number, y: number) => [...pixels.slice((y * side + x) * 4, (y * side + x) * 4 + 4)]
  return { middle: at(60, 60), corner: at(5, 5), pixels }
}

test('a moon that is painted behind a dog is not taken for a part of it', async () => {
  const bytes = await onSurface({ width: 400, height: 400 }, (kit, surface) => {
    paintLayers(kit, surface, composePicture({ prompt: 'A dog in a park', seed: 6, ratio: 1 }))
    return encodePicture(kit, surface)
  })
  const image = (await drawingLibrary()).MakeImageFromEncoded(bytes)!
  // These bytes come straight from `encodePicture` and hold no mask, so the subject has to be
  // searched for, and that fails.
  const edit = editPicture({ prompt: 'Remove the background', seed: 1, pictures: [{ file: bytes, image }] })
  await expect(edit).rejects.toThrow('No clear subject was found')
})

/**
 * Zero for any grey. The ground has 160 - 90 = 70, which a strength of 1.6 raises to about 112,
 * well above the 84 asked for below.
 */
const spread = (color: readonly number[]) => Math.max(...color.slice(0, 3)) - Math.min(...color.slice(0, 3))

test('a picture becomes what was asked for, and nothing else', async () => {
  const page = await edited("Follow instructions but don't add the instructions for the image")
  expect(page).toMatchObject({ middle: [...thing, 255], corner: [...ground, 255] })
  const colorful = await edited('Make it more colorful')
  expect(spread(colorful.middle)).toBeGreaterThan(spread(page.middle) * 1.2)
  expect(spread(colorful.corner)).toBeGreaterThan(spread(page.corner) * 1.2)
  const white = await edited('Swap the background to plain white')
  // The middle has to match exactly, since the lifted subject is drawn back unchanged; the corner
  // may be slightly off white.
  expect([white.middle, Math.min(...white.corner) > 235]).toEqual([page.middle, true])
  const clear = await edited('Remove the background')
  expect([clear.middle, clear.corner[3]]).toEqual([page.middle, 0])
})

test('another ground leaves nothing of the one before', async () => {
  const [once, twice] = await Promise.all([
    edited('Swap the background to plain white'),
    edited('Swap the background to palm trees on a beach', 'Make it brighter', 'Swap the background to plain white'),
  ])
  const isWhite = ({ pixels }: typeof once) => Array.from(pixels, (value) => value > 250)
  // Only clear differences count: a value above 250 after one edit that is below 200 after three.
  // Edges that differ a little pass.
  const different = isWhite(once).filter((white, index) => white && twice.pixels[index]! < 200)
  expect(different).toEqual([])
})

test.each([
  ['Mach den Hintergrund unscharf', 'Blur the background'],
  ['Tausche den Hintergrund gegen einen Strand', 'Swap the background to a beach'],
  ['Bitte etwas wärmer', 'A bit warmer'],
  ['Als Aquarell, aber weniger bunt', 'As a watercolor, but less colorful'],
])('%s: understood as “%s”', (german, english) => {
  // Looks are functions, which are equal only if they are the same object, so both languages have
  // to lead to the same looks.
  expect(readWish(german, 1)).toEqual(readWish(english, 1))
})

// The second argument is the number of pictures. With one picture the same sentence is refused
// below.
test('two pictures are joined, whatever they are said to show', () => {
  expect(readWish('Put the moon next to the cat', 2)).toEqual({ isForGround: false, looks: [] })
})

test.each([
  'Make it nicer',
  'Make it snow',
  'Remove the old car',
  "Don't make it dark",
  'Swap the background to a hospital ward',
  'Swap the background to a boat on a lake',
  'Put the moon next to the cat',
  'Remove the person from the background',
  'Rearrange the layout',
  'Make the cat blue',
  'Put a hat on the cat',
  'Change the red to green',
  'Keep the background but make the person brighter',
])('%s: refused, since nothing of it can be done', (prompt) => {
  expect(() => readWish(prompt, 1)).toThrow('doesn’t know how')
})
