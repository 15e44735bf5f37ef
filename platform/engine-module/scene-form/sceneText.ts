import type { Block, Blocks } from '../document'
import { Failure } from '../native/Failure'
import type { BlockValues } from '../schema'
import { type MadeBlock, makeBlocks, type ReadBlocks, readElements } from './readElements'
import { type ChangeAddress, saveElements } from './saveElements'
import { type CompressionLevel, frameText, unframeText } from './textFrame'

/** What a scene text holds beside its blocks. */
interface SavedScene extends Partial<Pick<BlockValues, 'variables' | 'spotColors' | 'cutoutSpotColors'>> {
  readonly version: 1
  readonly settings?: Readonly<Record<string, unknown>>
}

export interface SaveOptions {
  readonly settings?: Readonly<Record<string, unknown>>
  readonly changeAddress?: ChangeAddress | undefined
  readonly compression?: CompressionLevel
}

export function sceneToText(blocks: Blocks, scene: Block, options: SaveOptions = {}): string {
  const { settings = {}, changeAddress, compression } = options
  const { variables, spotColors, cutoutSpotColors } = blocks.document.values
  const saved: SavedScene = { version: 1, variables, spotColors, cutoutSpotColors, settings }
  return frameText({ designElements: saveElements(blocks, [scene], changeAddress), scene: saved }, compression)
}

export const blocksToText = (blocks: Blocks, roots: readonly Block[], changeAddress?: ChangeAddress): string =>
  frameText({ designElements: saveElements(blocks, roots, changeAddress) })

/** A text that has been read and checked whole. */
export interface ReadText {
  readonly elements: ReadBlocks
  readonly scene: SavedScene | undefined
}

export function readText(text: string): ReadText {
  try {
    return read(text)
  } catch (error) {
    // Whatever a damaged text trips over, the person is told what it means.
    throw error instanceof Failure ? error : new Failure('The scene cannot be read: its text is damaged.')
  }
}

function read(text: string): ReadText {
  const { designElements, scene } = unframeText(text) as {
    readonly designElements?: unknown
    readonly scene?: SavedScene
  }
  if (scene && scene.version !== 1) throw new Failure('The scene was saved by a newer version of the editor.')
  return { elements: readElements(designElements), scene }
}

/** Puts a read scene into a store. Variables that are there already stay, unless the scene has them, too. */
export function makeScene(blocks: Blocks, { elements, scene }: ReadText): Block {
  const made = makeBlocks(blocks, elements, true)
  const { document } = blocks
  if (scene?.variables) blocks.write(document, 'variables', { ...document.values.variables, ...scene.variables })
  if (scene?.spotColors) blocks.write(document, 'spotColors', scene.spotColors)
  if (scene?.cutoutSpotColors) blocks.write(document, 'cutoutSpotColors', scene.cutoutSpotColors)
  return made[elements.roots[0]!]!.block
}

/** Copies of saved blocks, under new ids and UUIDs, standing alone in the order in which they were saved. */
export function makeCopies(blocks: Blocks, { elements }: ReadText): MadeBlock[] {
  const made = makeBlocks(blocks, elements, false)
  return elements.roots.map((root) => made[root]!)
}
