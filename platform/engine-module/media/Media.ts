import { type Block, type ChangeObserver, sameValue, withEverything } from '../document'
import type { Engine } from '../Engine'
import type { Failure } from '../native/Failure'
import { type FileState, KnownFiles } from '../resources'
import type { BlockState, FieldName } from '../schema'
import { fileOfMedium, isMedium, isVideoFill } from './fileOfMedium'
import { examineMedium } from './medium/examineMedium'
import { type Medium, sizeOfMedium } from './medium/Medium'

const mediumAddresses = ['fill/video/fileURI', 'fill/video/sourceSet', 'audio/fileURI'] as const satisfies FieldName[]
const addresses: ReadonlySet<FieldName> = new Set(mediumAddresses)

/** The videos and sounds of one engine: their files are opened as soon as they are named, and their blocks tell how far they are. */
export class Media implements ChangeObserver {
  /** Told of every file that has become known, or isn't any more. */
  readonly onChange = new Set<(uri: string) => void>()
  private readonly blocks = new Set<Block>()
  private readonly files: KnownFiles<Medium>

  constructor(private readonly engine: Engine) {
    const { kit, properties, resources, geometry } = engine
    this.files = new KnownFiles(
      resources,
      (bytes, uri) => examineMedium(kit, bytes, uri),
      (uri) => this.refresh(uri),
      () => false,
    )
    engine.blocks.observe(this)
    resources.buffers.onChange.add((uri) => this.reload(uri))
    for (const path of mediumAddresses) properties.onWrite(path, (medium) => this.retry(medium))
    const preview = geometry.pictures.get('fill/video')
    geometry.pictures.set('fill/video', (fill) => {
      const medium = this.of(fill)
      return (medium && sizeOfMedium(medium)) ?? preview?.(fill)
    })
    const { resourcesReady } = engine
    engine.resourcesReady = async (block) => {
      const media = withEverything(engine.blocks, block).filter(isMedium)
      await Promise.all([resourcesReady(block), ...media.map((medium) => this.settled(medium))])
    }
  }

  all(): Iterable<Block> {
    return this.blocks
  }

  /** What an audio block or a video fill plays, once it is known. */
  of(block: Block, width?: number): Medium | undefined {
    return this.at(fileOfMedium(block, width))
  }

  at(uri: string): Medium | undefined {
    const state = uri ? this.files.request(uri) : undefined
    return state?.type === 'Ready' ? state : undefined
  }

  /** A video or sound by its address. Throws what is wrong with it. */
  need(uri: string): Promise<Medium> {
    return this.files.need(uri)
  }

  /** Nothing for a block without an address. */
  stateOf(block: Block): FileState<Medium> | undefined {
    const uri = fileOfMedium(block)
    return uri ? this.files.request(uri) : undefined
  }

  /** Ends when the medium of a block is known or has failed. */
  async settled(block: Block): Promise<FileState<Medium> | undefined> {
    const uri = fileOfMedium(block)
    return uri ? this.files.settled(uri) : undefined
  }

  /** Reads the file again if it could not be read before. */
  retry(block: Block): void {
    const uri = fileOfMedium(block)
    if (this.files.peek(uri)?.type === 'Error') this.reload(uri)
  }

  retryBelow(block: Block): void {
    for (const medium of withEverything(this.engine.blocks, block).filter(isMedium)) this.retry(medium)
  }

  /** A file that could be opened may still hold what nobody here can decode. */
  fail(uri: string, failure: Failure): void {
    this.files.fail(uri, failure)
  }

  created(block: Block): void {
    if (!isMedium(block)) return
    this.blocks.add(block)
    this.tell(block)
  }

  removed(block: Block): void {
    this.blocks.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if (addresses.has(field) && isMedium(block)) this.tell(block)
  }

  private tell(block: Block): void {
    const file = this.stateOf(block)
    // A video without a file has its preview, whose state others know.
    if (!file && isVideoFill(block) && block.values['fill/image/previewFileURI']) return
    const state = blockState(file)
    if (!sameValue(block.values.state, state)) this.engine.blocks.write(block, 'state', state)
  }

  private reload(uri: string): void {
    const state = this.files.peek(uri)
    if (!state) return
    if (state.type === 'Ready') state.loop?.delete()
    this.files.forget(uri)
    this.refresh(uri)
  }

  private refresh(uri: string): void {
    for (const block of this.blocks) if (fileOfMedium(block) === uri) this.tell(block)
    for (const listener of this.onChange) listener(uri)
  }
}

function blockState(file: FileState<Medium> | undefined): BlockState {
  if (file?.type === 'Error') return { type: 'Error', error: 'Unknown', engineError: file.failure }
  return file?.type === 'Pending' ? { type: 'Pending', progress: file.progress } : { type: 'Ready' }
}
