/*
 * Sets up a shirt with two printable sides and changes its colour. Building creates each garment
 * inside its page; applying a colour then moves it out to the scene's root, behind the page, and
 * sizes both to fit. The same colour step serves later changes, when it finds the garments by
 * their numbered names. The order of the pages decides which side is which: the first is the
 * front.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { addRectangle, addText, fasten, showPicture } from './newBlocks'

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor'>

export const shirtColors = [
  'black',
  'gray',
  'white',
  'red',
  'orange',
  'yellow',
  'green',
  'cyan',
  'blue',
  'purple',
] as const
export type ShirtColor = (typeof shirtColors)[number]

const garmentName = 'Garment preview'

const sides = [
  { picture: 'shirt-front.svg', slogan: 'Front slogan', text: 'GROW\nAT YOUR\nOWN PACE.' },
  { picture: 'shirt-back.svg', slogan: 'Back slogan', text: 'TAKE IT\nSLOW.' },
]

/** The shirt that lies behind a side, counted from 0. */
export const garmentOf = ({ block }: Pick<Engine, 'block'>, index: number): BlockId | undefined =>
  block.findByName(`${garmentName} ${index}`)[0]

/** A shirt with something printed on either side. `addPage` gives a side to print on. */
export function buildProductMockupPages(engine: Engine, addPage: () => BlockId): void {
  const { block } = engine
  const pages = sides.map(({ picture, slogan, text }) => {
    const page = addPage()
    block.setClipped(page, false)
    block.setFillEnabled(page, false)
    // On a page 1080 wide this reaches 540 beyond either side. It holds only until the colour is
    // applied, which sets size and place anew.
    const place = { x: -540, y: -500, width: 2160, height: 2400 }
    const garment = addRectangle(block, page, { name: garmentName, ...place, fill: picture })
    block.setIncludedInExport(garment, false)
    block.setBool(garment, 'selectionEnabled', false)
    fasten(block, garment)
    const print = addText(block, page, { name: slogan, text, x: 80, y: 150, width: 920, fontSize: 145 })
    block.setScopeEnabled(print, 'lifecycle/destroy', true)
    return page
  })
  // Finishes the building and adds no undo step of its own.
  applyShirtColor(engine, pages, 'white', false)
}

/** Lays a shirt of this colour behind the pages, which become what is printed on it. */
export function applyShirtColor(engine: Engine, pages: readonly BlockId[], color: ShirtColor, addsStep = true): void {
  const { block, scene, editor } = engine
  const root = scene.get()
  // Without a scene, or with a colour that is not in the list, nothing is changed.
  if (root === null || !shirtColors.includes(color)) return
  for (const [index, page] of pages.entries()) {
    block.setMetadata(page, 'shirtColor', color)
    // The plain name matches only before the first colouring. The renaming below adds the index,
    // and from then on the garment is found by that.
    const own = block.getChildren(page).find((child) => block.getName(child) === garmentName)
    const garment = own ?? garmentOf(engine, index)
    if (garment === undefined) continue
    block.setName(garment, `${garmentName} ${index}`)
    // The garment goes to the very back and the page to the front, so the print stays visible on
    // the shirt.
    block.insertChild(root, garment, 0)
    block.appendChild(root, page)
    block.setPosition(page, 0, 0)

    block.setClipped(page, true)
    block.setFillEnabled(page, false)
    block.setStrokeEnabled(page, true)
    block.setStrokeWidth(page, 2)
    block.setStrokeColor(page, { r: 0.3, g: 0.3, b: 0.3, a: 0.5 })
    showPicture(block, garment, `apparel/${color}_${index === 0 ? 'front' : 'back'}.png`)
    const width = block.getWidth(page)
    // The garment's measures are for a page 360 wide. At 1080 the scale is 3: the garment becomes
    // 2445 by 2844 and starts at -682.5, which centres it across the page.
    const scale = width / 360
    // The print area becomes a square, whatever height the page had.
    block.setHeight(page, width)
    block.setSize(garment, 815 * scale, 948 * scale)
    block.setPosition(garment, -227.5 * scale, -194 * scale)
  }
  if (addsStep) editor.addUndoStep()
}
