import { itemAt } from 'basics/lists'
import type { BlockId } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import { Failure } from '../native/Failure'
import { type BlockValues, changeVariables } from '../schema'
import { type OwnText, type OwnTexts, ownText } from './OwnTexts'
import { makeBlocks, type ReadBlocks, readElements } from './readElements'
import { type ChangeAddress, writeElements } from './saveElements'
import { type CompressionLevel, SceneTextWriter, unframeText } from './textFrame'
import { readValue } from './values'

/** What belongs to no block of the scene and is saved with it. */
const documentNames = ['variables', 'spotColors', 'cutoutSpotColors'] as const

/** What a scene text holds beside its blocks. */
interface SavedScene extends Partial<Pick<BlockValues, (typeof documentNames)[number]>> {
  readonly version: 1
  readonly settings?: Readonly<Record<string, unknown>>
  /** Files that are nowhere else, by the hashes of their contents, each once however often it is shown. */
  readonly files?: Readonly<Record<string, string>>
}

interface SaveOptions extends Pick<SavedScene, 'settings' | 'files'> {
  readonly changeAddress?: ChangeAddress | undefined
  readonly compression?: CompressionLevel
  /** Of whoever saves the same blocks again and again. */
  readonly texts?: OwnTexts
}

export function sceneToText(blocks: Blocks, scene: Block, options: SaveOptions = {}): string {
  const { settings = {}, files, changeAddress, compression, texts } = options
  const { variables, spotColors, cutoutSpotColors } = blocks.document.values
  const saved: SavedScene = {
    version: 1,
    variables: changeAddress ? changeVariables(variables, changeAddress) : variables,
    spotColors,
    cutoutSpotColors,
    settings,
    ...(files && { files }),
  }
  const text = new SceneTextWriter()
  text.write('{"designElements":')
  writeElements(text, blocks, [scene], textOf(texts, changeAddress))
  text.write(`,"scene":${JSON.stringify(saved)}}`)
  return text.finish(compression)
}

const textOf =
  (texts: OwnTexts | undefined, changeAddress: ChangeAddress | undefined) =>
  (block: Block): OwnText => {
    const kept = texts?.of(block)
    return kept && !(changeAddress && kept.hasAddresses) ? kept : ownText(block, changeAddress)
  }

export function blocksToText(blocks: Blocks, roots: readonly Block[], changeAddress?: ChangeAddress): string {
  const text = new SceneTextWriter()
  text.write('{"designElements":')
  writeElements(text, blocks, roots, textOf(undefined, changeAddress))
  text.write('}')
  return text.finish()
}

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
  for (const name of documentNames) if (scene?.[name] !== undefined) readValue(name, scene[name])
  return { elements: readElements(designElements), scene }
}

/** The text may also hold blocks that were copied. */
export function checkScene({ elements }: ReadText): void {
  const { blocks, saved } = elements
  if (blocks[saved.hierarchies[0]?.root ?? -1]?.type.name !== 'scene')
    throw new Failure('The text holds blocks, but no scene.')
}

/** Puts a read scene into a store. Variables that are there already stay, unless the scene has them, too. */
export function makeScene(blocks: Blocks, { elements, scene }: ReadText): Block {
  const made = makeBlocks(blocks, elements, true)
  const { document } = blocks
  if (scene?.variables) blocks.write(document, 'variables', { ...document.values.variables, ...scene.variables })
  if (scene?.spotColors) blocks.write(document, 'spotColors', scene.spotColors)
  if (scene?.cutoutSpotColors) blocks.write(document, 'cutoutSpotColors', scene.cutoutSpotColors)
  return itemAt(made, itemAt(elements.saved.hierarchies, 0).root)
}

interface CopiedBlock {
  readonly block: Block
  /** The ids that the block and its parent had when they were saved. */
  readonly savedId: BlockId
  readonly savedParent: BlockId
}

/** Copies of saved blocks, under new ids and UUIDs, standing alone in the order in which they were saved. */
export function makeCopies(blocks: Blocks, { elements }: ReadText): CopiedBlock[] {
  const made = makeBlocks(blocks, elements, false)
  const { hierarchies, parents } = elements.saved
  const savedAs = new Map(parents.map(([entity, id, parent]) => [entity, { savedId: id, savedParent: parent }]))
  return hierarchies.map(({ root }) => ({
    block: itemAt(made, root),
    savedId: 0,
    savedParent: 0,
    ...savedAs.get(root),
  }))
}
