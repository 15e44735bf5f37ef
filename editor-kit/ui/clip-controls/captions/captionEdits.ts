import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { touchTolerance } from 'editor-kit/transitions'
import { isCaptionBlock, isCaptionTrack, siblingsOf } from 'editor-kit/ui/design-rules'
import { usualDuration, withCaptionAfter, withCaptionStart } from './captionTimes'

type Design = Pick<TrelvoEngine, 'asset' | 'block' | 'editor' | 'scene'>

const presetsSource = 'zv.zelvan.caption.presets'

/** The current page's track of captions. */
export function findCaptionTrack(engine: Pick<Design, 'block' | 'scene'>): BlockId | undefined {
  const page = engine.scene.getCurrentPage()
  return page === null ? undefined : engine.block.getChildren(page).find((child) => isCaptionTrack(engine, child))
}

/** Gives captions the usual look. Without it they can be read as well, so nobody is told when it fails. */
async function applyDefaultCaptionPreset(
  { asset, editor, scene }: Design,
  [first]: readonly BlockId[],
  locale: string,
): Promise<void> {
  if (first === undefined || scene.get() === null || !asset.findAllSources().includes(presetsSource)) return
  try {
    const preset = await asset.fetchAsset(presetsSource, `${presetsSource}.outline`, { locale })
    if (!preset) return
    await asset.applyToBlock(presetsSource, preset, first)
    // A style that is chosen is a step of its own; here it goes with the new captions.
    editor.removeUndoStep()
  } catch {}
}

/** The part of a page's width that captions may fill. */
const usualWidth = 0.8
/** As a part of a page's shorter side, to be read on a phone and on a wall. */
const usualSize = 0.05

/** Gives new captions the usual look and puts them in the middle, where they also stay while they are written. */
async function furnishCaptions(engine: Design, captions: readonly BlockId[], locale: string): Promise<void> {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  if (page !== null) {
    const size = usualSize * Math.min(block.getWidth(page), block.getHeight(page))
    for (const caption of captions) block.setTextFontSize(caption, size, { unit: scene.getDesignUnit() })
  }
  await applyDefaultCaptionPreset(engine, captions, locale)
  for (const caption of captions) {
    if (page === null || !block.isValid(caption)) continue
    block.setWidthMode(caption, 'Absolute')
    block.setWidth(caption, usualWidth * block.getWidth(page))
    block.setEnum(caption, 'caption/horizontalAlignment', 'Center')
    block.alignHorizontally([caption], 'Center')
    block.alignVertically([caption], 'Center')
  }
}

/** Adds an empty caption after the given one, up to the next, or else after the last. It is selected and shown. */
export async function addCaption(engine: Design, after: BlockId | undefined, locale: string): Promise<void> {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  if (page === null) return
  const track = findCaptionTrack(engine) ?? block.create('captionTrack')
  if (block.getParent(track) === null) block.appendChild(page, track)
  const captions = block.getChildren(track)
  const former = after !== undefined && isCaptionBlock(engine, after) ? after : captions.at(-1)
  const added = former === undefined ? addFirst(engine, track) : addAfter(engine, track, former)
  if (former === undefined) {
    await furnishCaptions(engine, [added], locale)
    if (!block.isValid(added)) return
  }
  block.setPlaybackTime(page, block.getTimeOffset(added))
  block.select(added)
}

function addFirst({ block }: Design, track: BlockId): BlockId {
  const added = block.create('caption')
  block.appendChild(track, added)
  block.setDuration(added, usualDuration)
  return added
}

function addAfter({ block }: Design, track: BlockId, former: BlockId): BlockId {
  const captions = block.getChildren(track)
  const added = block.duplicate(former, false)
  const index = captions.indexOf(former) + 1
  const next = captions[index]
  block.insertChild(track, added, index)
  block.replaceText(added, '')
  const times = { start: block.getTimeOffset(former), duration: block.getDuration(former) }
  const [shared, own] = withCaptionAfter(times, next === undefined ? undefined : block.getTimeOffset(next))
  block.setDuration(former, shared.duration)
  block.setTimeOffset(added, own.start)
  block.setDuration(added, own.duration)
  giveWay({ block }, captions.slice(index), own.start + own.duration)
  return added
}

/** Captions that would lie under what ends then begin later, and end as before if anything is left of them. */
function giveWay({ block }: Pick<Design, 'block'>, captions: readonly BlockId[], previousEnd: number): void {
  for (const caption of captions) {
    const [start, duration] = [block.getTimeOffset(caption), block.getDuration(caption)]
    if (start > previousEnd - touchTolerance) return
    const later = withCaptionStart({ start, duration, previousEnd }, start)
    block.setTimeOffset(caption, later.start)
    block.setDuration(caption, later.duration)
    previousEnd = later.start + later.duration
  }
}

const endOf = ({ block }: Pick<Design, 'block'>, id: BlockId): number => block.getTimeOffset(id) + block.getDuration(id)

/** Makes one caption of two, and says where the second text begins in it. */
export function mergeCaptionWithPrevious(
  caption: BlockId,
  engine: Pick<Design, 'block' | 'scene'>,
): { readonly previousBlock: BlockId; readonly cursorIndex: number } | undefined {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  const siblings = siblingsOf(engine, caption)
  const previousBlock = siblings[siblings.indexOf(caption) - 1]
  if (page === null || previousBlock === undefined) return undefined
  const text = block.getString(previousBlock, 'text/text').replace(/\s?$/, ' ')
  const end = endOf(engine, caption)
  block.replaceText(previousBlock, text + block.getString(caption, 'text/text').replace(/^ /, ''))
  block.select(previousBlock)
  block.destroy(caption)
  const start = block.getTimeOffset(previousBlock)
  block.setDuration(previousBlock, end - start)
  block.setPlaybackTime(page, start)
  return { previousBlock, cursorIndex: text.length }
}

/** Puts the captions of a file in the place of the page's own, which stay if the file has none. */
export async function importCaptions(engine: Design, file: File, locale: string): Promise<void> {
  const { block, scene } = engine
  const url = URL.createObjectURL(file)
  let captions: readonly BlockId[]
  try {
    captions = await block.createCaptionsFromURI(url)
  } finally {
    URL.revokeObjectURL(url)
  }
  const page = scene.getCurrentPage()
  if (page === null || captions.length === 0) {
    for (const caption of captions) block.destroy(caption)
    throw new Error('There is no page for captions, or none in the file.')
  }
  const former = findCaptionTrack(engine)
  const track = block.create('captionTrack')
  for (const caption of captions) block.appendChild(track, caption)
  if (former !== undefined) block.destroy(former)
  block.appendChild(page, track)
  await furnishCaptions(engine, captions, locale)
}
