import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, SourceSetEntry } from 'editor-kit/module'

/** The picture of a fill when a run began, and whose fill it is. */
export interface ProcessedFill {
  /** Of the plugin that began the run. */
  readonly version: string
  readonly initialSourceSet: readonly SourceSetEntry[]
  readonly initialImageFileURI: string
  readonly initialPreviewFileURI: string
  readonly blockId: BlockId
  readonly fillId: BlockId
}

interface FillProcessingProgress {
  readonly key: string
  readonly current: number
  readonly total: number
}

type FillProcessingState =
  | { readonly status: 'IDLE' | 'PENDING' | 'ERROR' }
  | (ProcessedFill & { readonly status: 'PROCESSING'; readonly progress?: FillProcessingProgress })
  | (ProcessedFill & { readonly status: 'PROCESSED' | 'ERROR' })

const idle: FillProcessingState = { status: 'IDLE' }

const sourceSet = 'fill/image/sourceSet'
const imageFile = 'fill/image/imageFileURI'
const previewFile = 'fill/image/previewFileURI'

/** Scenes come from anywhere, and their metadata with them. */
function readRecord(text: string): FillProcessingState {
  try {
    const record = JSON.parse(text)
    const isWhole = Array.isArray(record.initialSourceSet) && typeof record.initialImageFileURI === 'string'
    if (isWhole || record.status === 'PENDING' || record.status === 'ERROR') return record
  } catch {
    // Nobody can have meant anything by it.
  }
  return idle
}

/**
 * Where each block stands. The record lies in the block's metadata: it is stored with the scene, copied with the block and undone
 * with it. So it may speak of a run that nobody works on any more.
 */
export class FillProcessingStateStore {
  /** Blocks that a run of this window works on. */
  readonly running = new Set<BlockId>()

  constructor(
    private readonly engine: Pick<TrelvoEngine, 'block'>,
    private readonly key: string,
  ) {}

  /** A run may outlast its block, and the editor that it was for. */
  isThere(block: BlockId): boolean {
    return 'block' in this.engine && this.engine.block.isValid(block)
  }

  hasData(block: BlockId): boolean {
    return this.isThere(block) && this.engine.block.hasMetadata(block, this.key)
  }

  get(block: BlockId): FillProcessingState {
    return this.hasData(block) ? readRecord(this.engine.block.getMetadata(block, this.key)) : idle
  }

  set(block: BlockId, state: FillProcessingState): void {
    this.engine.block.setMetadata(block, this.key, JSON.stringify(state))
  }

  clear(block: BlockId): void {
    if (this.hasData(block)) this.engine.block.removeMetadata(block, this.key)
  }

  /** A run that was broken off, by a reload or an undo. Its block is free. */
  isAbandoned(block: BlockId): boolean {
    return this.get(block).status === 'PROCESSING' && !this.running.has(block)
  }

  /** The record speaks of this block and its fill, and while a run goes on also of the picture that the fill has. */
  isConsistent(block: BlockId): boolean {
    const { block: blocks } = this.engine
    if (!blocks.isValid(block)) return false
    const state = this.get(block)
    if (!('fillId' in state)) return true
    const fill = this.getValidFill(block)
    if (fill === undefined) return false
    if (state.status === 'PROCESSED') return true
    const sources = blocks.getSourceSet(fill, sourceSet)
    const address = blocks.getString(fill, imageFile)
    if (sources.length > 0) return dequal(sources, state.initialSourceSet)
    return (address === '' && state.status === 'PROCESSING') || address === state.initialImageFileURI
  }

  /** The record came with a copy of its block. */
  isDuplicate(block: BlockId): boolean {
    const { block: blocks } = this.engine
    const state = this.get(block)
    if ((state.status !== 'PROCESSING' && state.status !== 'PROCESSED') || !blocks.hasFill(block)) return false
    return state.blockId !== block && state.fillId !== blocks.getFill(block)
  }

  /** Makes the record the copy's own. Nobody works on the copy of a picture that is being processed, so it gets the first one back. */
  fixDuplicate(block: BlockId): void {
    const state = this.get(block)
    if (state.status !== 'PROCESSING' && state.status !== 'PROCESSED') return
    this.set(block, { ...state, blockId: block, fillId: this.engine.block.getFill(block) })
    if (state.status === 'PROCESSED') return
    this.recoverInitialImageData(block)
    this.clear(block)
  }

  /** Gives the fill the picture from before the run. */
  recoverInitialImageData(block: BlockId): void {
    const state = this.get(block)
    const fill = this.getValidFill(block)
    if (!('fillId' in state) || fill === undefined) return
    const { block: blocks } = this.engine
    if (state.initialImageFileURI) blocks.setString(fill, imageFile, state.initialImageFileURI)
    if (state.initialPreviewFileURI) blocks.setString(fill, previewFile, state.initialPreviewFileURI)
    if (state.initialSourceSet.length > 0) blocks.setSourceSet(fill, sourceSet, [...state.initialSourceSet])
  }

  /** The fill that the record speaks of, while the block still has it. */
  getValidFill(block: BlockId): BlockId | undefined {
    const { block: blocks } = this.engine
    if (!blocks.isValid(block) || !blocks.hasFill(block)) return undefined
    const state = this.get(block)
    const fill = blocks.getFill(block)
    return 'fillId' in state && state.blockId === block && state.fillId === fill ? fill : undefined
  }

  readPicture(
    fill: BlockId,
  ): Pick<ProcessedFill, 'initialSourceSet' | 'initialImageFileURI' | 'initialPreviewFileURI'> {
    const { block: blocks } = this.engine
    return {
      initialSourceSet: blocks.getSourceSet(fill, sourceSet),
      initialImageFileURI: blocks.getString(fill, imageFile),
      initialPreviewFileURI: blocks.getString(fill, previewFile),
    }
  }
}
