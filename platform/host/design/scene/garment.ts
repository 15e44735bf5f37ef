import { attach, type Block, type Blocks, insertChild, rgba, workspaceFile } from 'platform/engine-module/scene-form'
import type { PageLayout } from '../PageLayout'
import { make, writeAll } from './make'
import { closeScene, openScene, pagesIn } from './OpenScene'
import type { SceneFiles } from './writeScene'

const garmentName = (index: number) => `Garment preview ${index}`

const fastened = Object.fromEntries(
  ['layer/move', 'layer/resize', 'layer/rotate', 'lifecycle/destroy', 'lifecycle/duplicate'].map((scope) => [
    scope,
    false,
  ]),
)

/** Lays what a page is printed on behind it, where nobody takes hold of it. The page shows nothing but its print. */
export function layGarment(
  blocks: Blocks,
  scene: Block,
  page: Block,
  { backdrop }: PageLayout,
  index: number,
  { fileOf }: SceneFiles,
): void {
  if (!backdrop) return
  const { picture, ...frame } = backdrop
  const garment = make(blocks, 'graphic', {
    ...frame,
    name: garmentName(index),
    includedInExport: false,
    selectionEnabled: false,
    scopes: fastened,
  })
  attach(blocks, garment, 'shape', make(blocks, 'shape/rect'))
  attach(
    blocks,
    garment,
    'fill',
    make(blocks, 'fill/image', { 'fill/image/imageFileURI': workspaceFile(fileOf(picture)) }),
  )
  insertChild(blocks, scene, garment, 0)
  const outline = { 'stroke/enabled': true, 'stroke/width': 2, 'stroke/color': rgba(0.3, 0.3, 0.3, 0.5) }
  writeAll(blocks, page, { 'fill/enabled': false, ...outline })
}

/** The same prints on another shirt. */
export function changeGarments(
  blocks: Blocks,
  pages: readonly Block[],
  layouts: readonly PageLayout[],
  shirt: string,
  { fileOf }: SceneFiles,
): void {
  for (const [index, page] of pages.entries()) {
    blocks.write(page, 'metadata', { ...page.values.metadata, shirtColor: shirt })
    const garment = [...blocks.all()].find(({ values }) => values.name === garmentName(index))
    const fill = garment && blocks.get(garment.values.fill)
    const picture = layouts[index]?.backdrop?.picture
    if (fill && picture) blocks.write(fill, 'fill/image/imageFileURI', workspaceFile(fileOf(picture)))
  }
}

/** What goes on a shirt, without the outline that shows its place to the person who designs it. */
export function withoutPrintAreas(text: string): string {
  const open = openScene(text)
  for (const page of pagesIn(open))
    if (page.values.metadata.shirtColor) open.blocks.write(page, 'stroke/enabled', false)
  return closeScene(open)
}
