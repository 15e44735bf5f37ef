/*
 * Times one replaced character in a paragraph of 2,000, once through the engine and once with the
 * drawing library alone. Both sides prepare everything first and hand back a function for a single
 * stroke. They share font, size, width and the sequence of strokes, but each keeps its own count.
 * The engine's side also holds 200 other texts, so work that grows with them shows in the ratio.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import CanvasKitInit from 'canvaskit-wasm/full'
import { startEngine } from 'platform/engine-module/testing'
import type { Figure } from 'tools/bench'
import { fastest } from './measuring/least'

/**
 * An ES module has no require of its own; this one finds the font's path inside the installed
 * package.
 */
const letters = createRequire(import.meta.url).resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff2')
/**
 * The 400 words make 3,089 characters with their spaces, enough for the 2,000 that are cut from
 * them.
 */
const words = Array.from({ length: 400 }, (_, index) => `word${index}`).join(' ')
const paragraph = words.slice(0, 2000)
const fontSize = 16
const width = 600

/** What is typed over which character: the text stays as long as it is and is never the same, since the library remembers those. */
const nthStroke = (count: number) => ({
  at: 1000 + Math.floor(count / 26),
  letter: String.fromCharCode(97 + (count % 26)),
})

/** A keystroke in a long paragraph, among other texts: from the key to the caret's new place. */
export default async function measure(): Promise<Figure[]> {
  const font = await readFile(letters)
  const [library, keystroke] = await fastest([await layOutAlone(font), await typeAmongOthers(font)], 2000)
  return [{ name: 'A keystroke in 2,000 characters, to their layout alone', ratio: keystroke / library, limit: 1.5 }]
}

/** What the drawing library itself takes for the same paragraph. */
async function layOutAlone(font: Uint8Array): Promise<() => void> {
  const kit = await CanvasKitInit()
  const provider = kit.TypefaceFontProvider.Make()
  provider.registerFont(font, 'letters')
  const fonts = kit.FontCollection.Make()
  fonts.setDefaultFontManager(provider)
  const textStyle = { fontFamilies: ['letters'], fontSize, heightMultiplier: 1.2, color: kit.BLACK }
  let text = paragraph
  let strokes = 0
  return () => {
    // Stroke 0 puts "a" at 1000, stroke 25 "z", and stroke 26 "a" at 1001. In 2,000 rounds the
    // place gets no further than 1076, well inside the text.
    const { at, letter } = nthStroke(strokes++)
    text = text.slice(0, at) + letter + text.slice(at + 1)
    const builder = kit.ParagraphBuilder.MakeFromFontCollection(new kit.ParagraphStyle({ textStyle }), fonts)
    builder.addText(text)
    const laidOut = builder.build()
    laidOut.layout(width)
    // Builder and paragraph are made anew for each stroke and lie in WebAssembly memory, so
    // without these deletions it would grow with every round.
    builder.delete()
    laidOut.delete()
  }
}

async function typeAmongOthers(font: Uint8Array): Promise<() => void> {
  const { native, run } = await startEngine()
  const uri = run.createBuffer()
  run.setBufferData(uri, 0, font)
  const typeface = {
    name: 'Letters',
    fonts: [{ uri, subFamily: 'Regular', weight: 'normal', style: 'normal' }],
  } as const
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const add = (text: string) => {
    const block = run.create('text')
    run.appendChild(page, block)
    run.replaceText(block, text, -1, -1)
    run.setTypeface(block, typeface, -1, -1)
    run.setTextFontSize(block, fontSize, -1, -1)
    run.setWidth(block, width, false)
    return block
  }
  // The number in front makes each of the 200 texts different, so none can be served by the layout
  // of another.
  for (let index = 0; index < 200; index++) add(`${index} ${paragraph.slice(0, 200)}`)
  const edited = add(paragraph)
  // Updates, a pause and a read of every text's height come before the first stroke, so that the
  // first layout of the 201 texts isn't timed with it.
  run.update()
  await new Promise((resolve) => setTimeout(resolve, 50))
  run.update()
  for (const block of run.findByType('text')) run.getLastFrameHeight(block)
  run.select(edited)
  run.setEditMode('Text', '')
  // The key goes in through the engine's internal interface. Both the answer passed to the
  // callback and the returned object are deleted, as each press would otherwise leave them behind.
  const internal = native.getInternalAPI()
  const press = (key: number, characters: string) =>
    internal
      .ozmExecute(
        'ozm/inputs/keyboardkey',
        { key, characters, shiftIsHeld: false, commandIsHeld: false, optionIsHeld: false, timestamp: 0 },
        (answer) => answer.delete(),
      )
      .delete()
  let strokes = 0
  return () => {
    const { at, letter } = nthStroke(strokes++)
    // Selects exactly one character, which the key then replaces. With a bare caret the text would
    // grow by one at each stroke and drift from the library's.
    run.setTextCursorRange({ from: at, to: at + 1 })
    press(10, letter)
    run.update()
    // Caret and height are read within the timed function, so a stroke counts as done only when
    // both can be told.
    run.getTextCursorPositionInScreenSpaceX()
    run.getLastFrameHeight(edited)
  }
}
