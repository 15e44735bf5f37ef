import type { AssetResult, ResultAsset } from 'editor-kit/module'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { MasonryLayout } from './MasonryLayout'

/** In pixels. */
export interface GridMeasures {
  readonly columnWidth: number
  readonly gap: number
  /** Of a card's label. */
  readonly lineHeight: number
  readonly margin: number
}

type GridEntry = Pick<
  LibraryEntry,
  'gridColumns' | 'gridItemHeight' | 'gridBackgroundType' | 'cardLabelPosition' | 'cardLabelTruncateLines'
>

type LabelLines = ReturnType<LibraryEntry['cardLabelTruncateLines']>

/** What the cards of a grid have in common, so that rows of them end on one line. */
interface CommonLabels {
  readonly lines: LabelLines
  readonly areAllBelow: boolean
}

function aspectOf({ meta, payload }: ResultAsset): number {
  const width = Number(meta?.width) || (payload?.color ? 2.25 : 1)
  return width / (Number(meta?.height) || 1)
}

export function gridItemHeight(
  entry: GridEntry,
  asset: ResultAsset,
  common: CommonLabels,
  { columnWidth, lineHeight, margin }: GridMeasures,
): number {
  const labelLines = common.areAllBelow ? common.lines : entry.cardLabelTruncateLines(asset)
  const isBelow = common.areAllBelow || entry.cardLabelPosition(asset) === 'below'
  const labelRoom = isBelow ? lineHeight * (labelLines === 'single' ? 1 : 2) + 2 * margin : 0
  const inset = entry.gridBackgroundType === 'contain' ? 2 * margin : 0
  const height = entry.gridItemHeight === 'auto' ? (columnWidth - inset) / aspectOf(asset) + inset : columnWidth
  return height + labelRoom
}

interface GridItem {
  readonly key: string
  readonly asset: ResultAsset
}

/** Where each asset of a grid stands. Pages that come later are added to what there is, however long the list has become. */
export class AssetGridLayout {
  /** Each asset once: sources may move on between two pages. */
  readonly items: GridItem[] = []
  private readonly ids = new Set<string>()
  private readonly pages: AssetResult[] = []
  private common: CommonLabels | undefined
  private masonry: MasonryLayout

  constructor(
    private readonly entry: GridEntry,
    private readonly measures: GridMeasures,
    /** The first place is for the card that adds files. */
    private readonly hasUploadCard: boolean,
  ) {
    this.masonry = this.emptyMasonry()
  }

  get height(): number {
    return this.masonry.height
  }

  /** Without the card that adds files, which has the place −1. */
  placeOf(index: number): ReturnType<MasonryLayout['placeOf']> {
    return this.masonry.placeOf(index + this.offset)
  }

  between(top: number, bottom: number): readonly number[] {
    return this.masonry.between(top, bottom).map((place) => place - this.offset)
  }

  labelLinesOf(asset: ResultAsset): LabelLines {
    return this.common?.areAllBelow ? this.common.lines : this.entry.cardLabelTruncateLines(asset)
  }

  /** Follows the pages that have been loaded. False when they are others than before. */
  follow(pages: readonly AssetResult[]): boolean {
    if (this.pages.some((page, index) => page !== pages[index])) return false
    for (const page of pages.slice(this.pages.length)) {
      this.pages.push(page)
      for (const asset of page.assets) {
        if (this.ids.has(asset.id)) continue
        this.ids.add(asset.id)
        this.items.push({ key: `${asset.id}-${page.currentPage}`, asset })
        this.noteLabel(asset)
      }
    }
    this.placeItems()
    return true
  }

  private get offset(): number {
    return this.hasUploadCard ? 1 : 0
  }

  private emptyMasonry = () => new MasonryLayout(this.entry.gridColumns, this.measures.gap)

  private noteLabel(asset: ResultAsset): void {
    const { entry, common } = this
    const lines = entry.cardLabelTruncateLines(asset)
    const isBelow = entry.gridItemHeight === 'square' && entry.cardLabelPosition(asset) === 'below'
    const next: CommonLabels = {
      lines: common && common.lines !== lines ? 'multi' : lines,
      areAllBelow: (common?.areAllBelow ?? true) && isBelow,
    }
    if (common?.lines === next.lines && common.areAllBelow === next.areAllBelow) return
    this.common = next
    // The cards that stand already have to make way.
    this.masonry = this.emptyMasonry()
  }

  private placeItems(): void {
    const { entry, measures, common, items, masonry } = this
    if (!common) return
    const { gap } = measures
    const add = ({ asset }: GridItem) =>
      masonry.add(Math.ceil(gridItemHeight(entry, asset, common, measures) / gap) * gap)
    if (this.hasUploadCard && masonry.length === 0 && items[0]) add(items[0])
    for (const item of items.slice(masonry.length - this.offset)) add(item)
  }
}
