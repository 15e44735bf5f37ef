import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { parseHexColor } from 'editor-kit/ui/design-rules'
import { localAssetUrl } from '../resources/localEditorAssets'

type Blocks = TrelvoEngine['block']

/** What pages are made of before a style or a person gives them other colours. */
export const paper = '#eeeadd'
export const ink = '#163c32'
export const accent = '#b6d487'

/** The part that a block plays on its page, by which styles colour it. */
type Role = 'paper' | 'ink' | 'accent'

interface NewBlock {
  readonly name: string
  readonly x: number
  readonly y: number
  readonly width: number
  readonly role?: Role
}

interface NewText extends NewBlock {
  readonly text: string
  readonly fontSize: number
}

/** A text as high as its lines. */
export function addText(block: Blocks, parent: BlockId, { text, fontSize, ...place }: NewText): BlockId {
  const id = block.create('text')
  block.replaceText(id, text)
  block.setWidth(id, place.width)
  block.setHeightMode(id, 'Auto')
  block.setFloat(id, 'text/fontSize', fontSize)
  block.setTextColor(id, parseHexColor(ink))
  return put(block, parent, id, { role: 'ink', ...place })
}

interface NewGraphic extends NewBlock {
  readonly height: number
  /** `#rrggbb`, or a picture beside the page. */
  readonly fill: string
  readonly radius?: number
}

const corners = ['TL', 'TR', 'BL', 'BR']

export function addRectangle(block: Blocks, parent: BlockId, { height, fill, radius, ...place }: NewGraphic): BlockId {
  const id = block.create('graphic')
  const shape = block.createShape('rect')
  block.setShape(id, shape)
  if (radius) for (const corner of corners) block.setFloat(shape, `shape/rect/cornerRadius${corner}`, radius)
  if (fill.startsWith('#')) fillWithColor(block, id, fill)
  else showPicture(block, id, fill)
  block.setSize(id, place.width, height)
  return put(block, parent, id, place)
}

function put(block: Blocks, parent: BlockId, id: BlockId, { name, x, y, role }: NewBlock): BlockId {
  block.setName(id, name)
  block.setPosition(id, x, y)
  if (role) block.setMetadata(id, 'role', role)
  block.appendChild(parent, id)
  return id
}

export function fillWithColor(block: Blocks, id: BlockId, color: string): void {
  const fill = block.createFill('color')
  block.setColor(fill, 'fill/color/value', parseHexColor(color))
  replaceFill(block, id, fill)
}

/** Fills a block with a picture that lies beside the page. */
export function showPicture(block: Blocks, id: BlockId, file: string): void {
  const former = block.hasFill(id) ? block.getFill(id) : undefined
  const isPicture = former !== undefined && block.getType(former) === '//zv.zelvan.ozm/fill/image'
  const fill = isPicture ? former : block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', localAssetUrl(file))
  if (!isPicture) replaceFill(block, id, fill)
}

function replaceFill(block: Blocks, id: BlockId, fill: BlockId): void {
  const former = block.hasFill(id) ? block.getFill(id) : undefined
  block.setFill(id, fill)
  if (former !== undefined) block.destroy(former)
}

/** The person can look at it, and nothing else. */
export function fasten(block: Blocks, id: BlockId): void {
  for (const scope of ['layer/move', 'layer/resize', 'layer/rotate', 'lifecycle/destroy', 'lifecycle/duplicate'])
    block.setScopeEnabled(id, scope, false)
}
