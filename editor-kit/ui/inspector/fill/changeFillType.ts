import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  type ColorMode,
  convertBlockColorsToColorMode,
  getPageDurationSourceTrack,
  isPageBlock,
} from 'editor-kit/ui/design-rules'
import { fillTypeOfMode, readFill } from './fillProperties'

/** What a person chooses from; gradients are colours here. */
export type FillKind = 'video' | 'image' | 'color'

export const kindOfFill = (type: string): FillKind | undefined => {
  if (type === 'image' || type === 'video') return type
  return Object.values<string>(fillTypeOfMode).includes(type) ? 'color' : undefined
}

interface FillTypeChange {
  readonly colorMode: ColorMode
  /** Whether this design can be a film. */
  readonly allowsVideo: boolean
}

/** Gives a block an empty fill of another kind; answers whether there was anything to do. */
export function changeFillType(
  engine: TrelvoEngine,
  block: BlockId,
  kind: FillKind,
  { colorMode, allowsVideo }: FillTypeChange,
): boolean {
  const { block: api } = engine
  const old = readFill(api, block)
  if (!old || kindOfFill(old.type) === kind) return false
  api.setFill(block, api.createFill(kind))
  if (kind === 'color') {
    convertBlockColorsToColorMode(block, engine, colorMode)
    removeLooks(api, block)
  }
  api.setKind(block, kind === 'color' ? kindOfColored(api.getType(block)) : kind)
  if (allowsVideo && isPageBlock(engine, block)) fixPageDuration(engine, block)
  api.destroy(old.id)
  return true
}

const kindOfColored = (type: string): string =>
  ({ '//zv.zelvan.ozm/page': 'page', '//zv.zelvan.ozm/graphic': 'shape' })[type] ?? ''

/** Effects and blur are for pictures. */
function removeLooks(api: TrelvoEngine['block'], block: BlockId): void {
  if (api.supportsEffects(block)) for (const effect of api.getEffects(block)) api.destroy(effect)
  if (!api.supportsBlur(block)) return
  const blur = api.getBlur(block)
  if (api.isValid(blur)) api.destroy(blur)
}

/** A page no longer lasts as long as the video that filled it. */
function fixPageDuration(engine: TrelvoEngine, page: BlockId): void {
  const track = getPageDurationSourceTrack(engine, page)
  if (track === undefined) engine.block.removePageDurationSource(page)
  else engine.block.setPageDurationSource(page, track)
}
