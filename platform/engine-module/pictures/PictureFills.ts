import { itemAt } from 'basics/lists'
import { type Block, type ChangeObserver, sameValue } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { fileOfMedium } from '../media/fileOfMedium'
import type { BlockState, FieldName } from '../schema'
import { filesOfFill, previewOfFill } from './filesOfFill'
import { isPictureFill } from './neededPixels'
import type { PictureFiles, PictureState } from './PictureFiles'

export const pictureAddresses = [
  'fill/image/imageFileURI',
  'fill/image/previewFileURI',
  'fill/image/sourceSet',
] as const satisfies FieldName[]

const addresses: ReadonlySet<FieldName> = new Set(pictureAddresses)

const ready: BlockState = { type: 'Ready' }

/** All fills with pictures. Their files are asked for as soon as they are named, and their state tells how far these are. */
export class PictureFills implements ChangeObserver {
  readonly hearsOfHelpers = true
  private readonly fills = new Set<Block>()

  constructor(
    private readonly engine: Engine,
    private readonly files: PictureFiles,
  ) {
    engine.blocks.observe(this)
    engine.geometry.pictures.set('fill/image', (fill) => this.sizeOf(fill))
    engine.geometry.pictures.set('fill/video', (fill) => this.sizeOf(fill))
  }

  all(): Iterable<Block> {
    return this.fills
  }

  /** Those that show a file. */
  of(uri: string): readonly Block[] {
    return [...this.fills].filter(
      (fill) => previewOfFill(fill) === uri || filesOfFill(fill).some((file) => file.uri === uri),
    )
  }

  /** The picture's own size, which may not be the one that was announced. The preview has its proportions. */
  sizeOf(fill: Block): Size | undefined {
    const widest = filesOfFill(fill).at(-1)
    return this.measured(widest?.uri) ?? widest?.size ?? this.measured(previewOfFill(fill))
  }

  created(block: Block): void {
    if (!isPictureFill(block)) return
    this.fills.add(block)
    this.tell(block)
  }

  removed(block: Block): void {
    this.fills.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if (addresses.has(field) && isPictureFill(block)) this.tell(block)
  }

  /** Brings the state of a fill up to date. */
  tell(fill: Block): void {
    const state = this.stateOf(fill)
    // Whoever has set another state meanwhile may know more: it holds until the files have news.
    if (!state || sameValue(fill.values.state, state)) return
    this.engine.blocks.write(fill, 'state', state)
  }

  private stateOf(fill: Block): BlockState | undefined {
    // A video has a state of its own once it is there.
    if (fileOfMedium(fill)) return undefined
    const files = filesOfFill(fill).map(({ uri }) => uri)
    const shown = files.length > 0 ? files : [previewOfFill(fill)].filter((uri) => uri !== '')
    const [first] = shown
    if (first === undefined) return ready
    // One file of a set is enough to know the others by.
    this.files.request(first)
    const states = shown.map((uri) => this.files.peek(uri)).filter((state) => state !== undefined)
    const best = states.find(isReady) ?? states.find(({ type }) => type === 'Pending') ?? itemAt(states, 0)
    if (best.type === 'Error') return { type: 'Error', error: 'Unknown', engineError: best.failure }
    return best.type === 'Pending' ? best : ready
  }

  private measured(uri: string | undefined): Size | undefined {
    const state = uri ? this.files.peek(uri) : undefined
    return state?.type === 'Ready' ? state.size : undefined
  }
}

const isReady = ({ type }: PictureState) => type === 'Ready'
