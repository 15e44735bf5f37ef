/*
 * Gathers the main colours of the current page's pictures, grouped under each picture's name.
 * get() starts a search with findGroups(), which takes the pictures one after another and has
 * colorsOf() fetch their colours from a cache or from the engine. Two caches stand behind this:
 * the groups of the page last asked for, and colours by fill key. The subscriptions made in the
 * constructor empty both, so the owner has to call dispose() to end them.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetColor, BlockId } from 'editor-kit/module'
import type { Translate } from 'editor-kit/ui/translations'
import { colorKey, type ImageColorGroup, imageColorAsset } from './imageColorAssets'
import { imageFillKey, pagePictures, pictureName } from './pagePictures'

/** Lets input and drawing go first. */
function yieldToPage(): Promise<void> {
  // Not every browser has scheduler.yield(), hence the optional type. The fallback is a timer
  // because an already resolved promise would continue before the browser gets to draw.
  const { scheduler } = globalThis as { scheduler?: { yield?(): Promise<void> } }
  return scheduler?.yield?.() ?? new Promise((resolve) => setTimeout(resolve))
}

/** The main colours of the pictures on the current page, found when they are asked for and kept until the design changes. */
export class ImageColorPalette {
  /**
   * Holds promises, not results, so a search that finds an analysis already begun waits for it
   * instead of starting another.
   */
  private readonly colors = new Map<string, Promise<readonly AssetColor[]>>()
  private latest: { readonly page: BlockId; readonly groups: Promise<readonly ImageColorGroup[]> } | undefined
  private readonly subscriptions: readonly (() => void)[]

  constructor(
    private readonly engine: TrelvoEngine,
    private readonly translate?: Translate,
  ) {
    this.subscriptions = [
      engine.editor.onHistoryUpdatedWithKind((kind) => {
        if (kind !== 'Activated') this.forget()
      }),
      engine.scene.onActiveChanged(() => this.forget()),
    ]
  }

  async get(): Promise<readonly ImageColorGroup[]> {
    const page = this.engine.scene.getCurrentPage()
    if (page === null) return []
    // The promise is stored before it settles, so calls made during a search share it. Going to
    // another page and back searches again, but the colours cached by fill key are reused.
    if (this.latest?.page !== page) this.latest = { page, groups: this.findGroups(page) }
    return this.latest.groups
  }

  dispose(): void {
    for (const end of this.subscriptions) end()
    this.forget()
  }

  private forget(): void {
    this.latest = undefined
    this.colors.clear()
  }

  private async findGroups(page: BlockId): Promise<readonly ImageColorGroup[]> {
    const groups: ImageColorGroup[] = []
    const nameGroup = this.groupNames()
    const met = new Set<string>()
    for (const picture of pagePictures(this.engine, page)) {
      const key = imageFillKey(this.engine, picture)
      // Pictures with a known key are skipped before they are named, so a repeat uses up no
      // number. Without a key a picture counts as different from all others.
      if (key !== undefined && met.has(key)) continue
      if (key !== undefined) met.add(key)
      try {
        const colors = await this.colorsOf(picture, key)
        const group = nameGroup(picture)
        // Colours with equal keys collapse into one asset.
        const distinct = new Map(colors.map((color) => [colorKey(color), imageColorAsset(group, color)]))
        if (distinct.size > 0) groups.push({ group, assets: [...distinct.values()] })
      } catch (error) {
        // One picture that fails leaves the groups of the others intact.
        console.warn(`[ImageColors] Failed to extract colors from block ${picture}:`, error)
      }
    }
    return groups
  }

  private async colorsOf(picture: BlockId, key: string | undefined): Promise<readonly AssetColor[]> {
    const known = key !== undefined && this.colors.get(key)
    if (known) return known
    await yieldToPage()
    const found = this.analyse(picture)
    if (key !== undefined) {
      this.colors.set(key, found)
      // A failed analysis isn't kept, so a later search can try it again. The caller still gets
      // the rejection through the promise returned below.
      found.catch(() => this.colors.delete(key))
    }
    return found
  }

  private async analyse(picture: BlockId): Promise<readonly AssetColor[]> {
    const colors = await this.engine.block.getDominantColors(picture, { count: 5, ignoreWhite: true })
    return colors.map(({ r, g, b }) => ({ colorSpace: 'sRGB', r, g, b }))
  }

  /** Numbers the pictures without a name, and those that share one. */
  private groupNames(): (picture: BlockId) => string {
    const uses = new Map<string, number>()
    let unnamed = 0
    return (picture) => {
      const name = pictureName(this.engine, picture) ?? this.unnamedLabel(++unnamed)
      const use = (uses.get(name) ?? 0) + 1
      uses.set(name, use)
      // Two pictures called Hero become "Hero" and "Hero (2)". Made-up labels are counted here
      // too, so they can't repeat a name given earlier.
      return use > 1 ? `${name} (${use})` : name
    }
  }

  private unnamedLabel(n: number): string {
    const key = 'libraries.zv.zelvan.colors.imageColors.unnamedBlock'
    const text = this.translate?.(key, { n })
    // A translation that is empty or just the key itself counts as missing.
    return text && text !== key ? text : `Image ${n}`
  }
}
