import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { bytesToDataUrl } from '../resources/resourceToDataUrl'
import { currentVariantId, variantOf } from './replacePagesWithVariant'
import type { VariantPage } from './VariantPage'

/** A version of the design as it stands there. Each time it comes, its blocks are others, in the same order. */
export interface ShownVariant {
  /** null is the design itself. */
  readonly variant: string | null
  readonly blocks: readonly BlockId[]
}

export interface KeeperOptions {
  /** Keeps what the person made of a variant; null is the design itself. */
  keep?(variant: string | null, pages: readonly VariantPage[], thumbs: readonly string[]): Promise<unknown>
  capture(): Promise<readonly VariantPage[]>
  render(page: BlockId): Promise<Blob | null>
  /** Told right before a version goes from the scene, and when one has come. */
  onLeave?(shown: ShownVariant): void
  onTake?(shown: ShownVariant): void
  /** Lets the design be read as it is, and not as it is shown. */
  around<Result>(read: () => Promise<Result>): Promise<Result>
}

const allSchemes = ['https', 'brisel', 'workspace', 'data', 'bundle', 'buffer', 'blob', 'http', 'file']

/** Pages with all that is on them. */
export const withContent = (engine: TrelvoEngine, ids: readonly BlockId[]): readonly BlockId[] =>
  ids.flatMap((id) => [id, ...withContent(engine, engine.block.getChildren(id))])

/** Remembers what the person makes of each variant, so that each can be picked again as it was left. */
export class VariantKeeper {
  private readonly kept = new Map<string | null, readonly VariantPage[]>()
  private readonly signatures = new Map<string | null, string>()
  /** Those that the kept ones stand on, in the same order. */
  private readonly blocks = new Map<string | null, readonly BlockId[]>()

  /** `idOf` gives null for every entry that stands for the design itself. */
  constructor(
    private readonly engine: TrelvoEngine,
    private readonly options: KeeperOptions,
    private readonly idOf: (variant: string | null) => string | null,
  ) {}

  pagesOf(variant: string): readonly VariantPage[] | undefined {
    return this.kept.get(this.idOf(variant))
  }

  /**
   * Keeps the version on screen, when it has changed since it came there or was kept. The person may go on working meanwhile, which
   * is kept as well.
   */
  readonly leave = async (): Promise<void> => {
    const { engine, options } = this
    const { keep, capture } = options
    if (!keep || engine.scene.get() === null || engine.scene.getPages().length === 0) return
    while (true) {
      const variant = this.shown()
      const signature = await this.pagesSignature()
      if (this.signatures.get(variant) === signature) return options.onLeave?.(this.describe(variant))
      this.blocks.set(variant, withContent(engine, engine.scene.getPages()))
      const pages = await capture()
      await keep(variant, pages, await this.pictures())
      this.kept.set(variant, pages)
      this.signatures.set(variant, signature)
    }
  }

  /** To be called as soon as a variant stands in its place: from then on it may be edited. `blocks`: all that came with it. */
  async take(picked: string, blocks: readonly BlockId[]): Promise<void> {
    const variant = this.idOf(picked)
    this.blocks.set(variant, blocks)
    this.options.onTake?.(this.describe(variant))
    const signature = await this.pagesSignature()
    this.signatures.set(variant, signature)
  }

  /** All pages are that variant's, as the person has left them. */
  isOnAllPages(variant: string): boolean {
    const { scene } = this.engine
    return scene.getPages().every((page) => this.idOf(variantOf(this.engine, page)) === this.idOf(variant))
  }

  /** Serves only to tell whether the scene is as it was. What is selected changes how pages are shown, and nothing on them. */
  private pagesSignature(): Promise<string> {
    const { block, scene } = this.engine
    return this.options.around(() => block.saveToString(scene.getPages(), allSchemes))
  }

  private describe(variant: string | null): ShownVariant {
    return { variant, blocks: this.blocks.get(variant) ?? [] }
  }

  private shown(): string | null {
    return this.idOf(currentVariantId(this.engine))
  }

  private async pictures(): Promise<readonly string[]> {
    const pictures: string[] = []
    for (const page of this.engine.scene.getPages()) {
      const picture = await this.options.render(page).catch(() => null)
      if (picture) pictures.push(bytesToDataUrl(new Uint8Array(await picture.arrayBuffer()), picture.type))
    }
    return pictures
  }
}
