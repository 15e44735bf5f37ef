import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { bytesToDataUrl } from '../resources/resourceToDataUrl'
import { currentVariantId } from './replacePagesWithVariant'
import type { VariantPage } from './VariantPage'

export interface KeeperOptions {
  /** Keeps what the person made of a variant; null is the design itself. */
  keep?(variant: string | null, pages: readonly VariantPage[], thumbs: readonly string[]): Promise<unknown>
  capture(): Promise<readonly VariantPage[]>
  render(page: BlockId): Promise<Blob | null>
  /** Lets the design be read as it is, and not as it is shown. */
  around<Result>(read: () => Promise<Result>): Promise<Result>
}

const settleStep = 300
const settleTime = 6000

const allSchemes = ['https', 'brisel', 'workspace', 'data', 'bundle', 'buffer', 'blob', 'http', 'file']

/** Remembers what the person makes of each variant, so that each can be picked again as it was left. */
export class VariantKeeper {
  private readonly kept = new Map<string | null, readonly VariantPage[]>()
  private readonly signatures = new Map<string | null, string>()
  private updates = 0
  private readonly endUpdates: () => void

  /** `idOf` gives null for every entry that stands for the design itself. */
  constructor(
    private readonly engine: TrelvoEngine,
    private readonly options: KeeperOptions,
    private readonly idOf: (variant: string | null) => string | null,
  ) {
    this.endUpdates = engine.editor.onHistoryUpdated(() => this.updates++)
  }

  pagesOf(variant: string): readonly VariantPage[] | undefined {
    return this.kept.get(this.idOf(variant))
  }

  /** Keeps the version on screen, when it has changed since it came there or was kept. Answers whether it had. */
  async leave(): Promise<boolean> {
    const { engine, options } = this
    const { keep, capture } = options
    if (!keep || engine.scene.get() === null || engine.scene.getPages().length === 0) return false
    const variant = this.shown()
    const signature = await this.pagesSignature()
    if (this.signatures.get(variant) === signature) return false
    const pages = await capture()
    await keep(variant, pages, await this.pictures())
    this.kept.set(variant, pages)
    this.signatures.set(variant, signature)
    return true
  }

  /** To be asked before a variant is put in place, and called once it stands there. */
  expect(picked: string): () => void {
    const expected = this.updates + 1
    return () =>
      this.settle(this.idOf(picked), expected).catch((error) => console.warn('[brisel] variant settling', error))
  }

  dispose(): void {
    this.endUpdates()
    this.updates = Number.POSITIVE_INFINITY
  }

  /** Serves only to tell whether the scene is as it was. What is selected changes how pages are shown, and nothing on them. */
  private pagesSignature(): Promise<string> {
    const { block, scene } = this.engine
    return this.options.around(() => block.saveToString(scene.getPages(), allSchemes))
  }

  private shown(): string | null {
    return this.idOf(currentVariantId(this.engine))
  }

  /** Pictures and fonts may still load after a variant has come; that is no change of it. */
  private async settle(variant: string | null, expected: number): Promise<void> {
    let signature = await this.pagesSignature()
    this.signatures.set(variant, signature)
    for (let waited = 0; waited < settleTime; waited += settleStep) {
      await new Promise((resolve) => setTimeout(resolve, settleStep))
      const isOver = () =>
        this.updates > expected || this.signatures.get(variant) !== signature || this.shown() !== variant
      if (isOver()) return
      const next = await this.pagesSignature()
      if (next === signature || isOver()) return
      signature = next
      this.signatures.set(variant, next)
    }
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
