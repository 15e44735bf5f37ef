import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { addRectangle, fasten, paper } from './newBlocks'

type Engine = Pick<TrelvoEngine, 'block'>

const markKey = 'brisel.canvasBackground'
const name = 'Canvas background'

/**
 * Gives a video page whose own clips don't say how long it lasts a clip in its own colour, which is as long as the page: so the
 * colour lies on the timeline like everything else.
 */
export function maintainCanvasBackground({ block }: Engine, page: BlockId): void {
  const tracks = block.getChildren(page).filter((child) => block.getType(child) === '//zv.zelvan.ozm/track')
  const isOurs = (track: BlockId) => block.hasMetadata(track, markKey)
  const ours = tracks.find(isOurs)
  if (tracks.some((track) => !isOurs(track) && block.isPageDurationSource(track))) {
    if (ours !== undefined) block.destroy(ours)
    return
  }
  const fill = colorFillOf(block, page)
  if (fill === undefined) return
  // Whoever deletes the clip takes the length of the page away with it.
  const duration = block.getDuration(page) || endOf(block, page, ours) || shortestSeconds
  const track = ours ?? addTrack(block, page)
  const clips = block.getChildren(track)
  if (clips.length === 0) clips.push(addClip(block, track))
  for (const clip of clips) followPage(block, clip, page, fill)
  // Parts of a clip that was split are as long as the person wants them.
  const [first, ...others] = clips
  if (first !== undefined && others.length === 0 && block.getDuration(first) !== duration)
    block.setDuration(first, duration)
  if (!block.isPageDurationSource(track)) block.setPageDurationSource(page, track)
}

function followPage(block: Engine['block'], clip: BlockId, page: BlockId, fill: BlockId): void {
  const size = { width: block.getWidth(page), height: block.getHeight(page) }
  if (!dequal(size, { width: block.getWidth(clip), height: block.getHeight(clip) }))
    block.setSize(clip, size.width, size.height)
  const own = colorFillOf(block, clip)
  if (own === undefined) return
  // Whoever presses on the ground of the page selects the clip, and means the page with a new colour.
  const [from, to] = block.isSelected(clip) ? [own, fill] : [fill, own]
  const color = block.getColor(from, 'fill/color/value')
  if (!dequal(block.getColor(to, 'fill/color/value'), color)) block.setColor(to, 'fill/color/value', color)
}

function colorFillOf(block: Engine['block'], id: BlockId): BlockId | undefined {
  const fill = block.hasFill(id) ? block.getFill(id) : undefined
  return fill !== undefined && block.getType(fill) === '//zv.zelvan.ozm/fill/color' ? fill : undefined
}

const shortestSeconds = 5

/** When the last of what is on a page goes, in seconds. */
const endOf = (block: Engine['block'], parent: BlockId, leftOut?: BlockId): number =>
  Math.max(
    0,
    ...block.getChildren(parent).map((id) => {
      if (id === leftOut) return 0
      if (!block.supportsDuration(id)) return endOf(block, id)
      return block.getTimeOffset(id) + block.getDuration(id)
    }),
  )

function addTrack(block: Engine['block'], page: BlockId): BlockId {
  const track = block.create('track')
  block.setName(track, name)
  block.setMetadata(track, markKey, 'true')
  block.setBool(track, 'track/automaticallyManageBlockOffsets', true)
  block.insertChild(page, track, 0)
  block.setAlwaysOnBottom(track, true)
  return track
}

function addClip(block: Engine['block'], track: BlockId): BlockId {
  const clip = addRectangle(block, track, { name, x: 0, y: 0, width: 1, height: 1, fill: paper })
  block.setMetadata(clip, markKey, 'true')
  fasten(block, clip)
  return clip
}

/** Keeps the backgrounds of all pages in step with them from now on. The returned function ends that. */
export function watchCanvasBackgrounds(
  { block, event }: TrelvoEngine,
  pages: () => readonly BlockId[],
  isSuspended: () => boolean,
): () => void {
  let frame = 0
  const keepUp = () => {
    // What has changed meanwhile is made up for.
    frame = isSuspended() ? requestAnimationFrame(keepUp) : 0
    if (!frame) for (const page of pages()) maintainCanvasBackground({ block }, page)
  }
  const end = event.subscribe([], (events) => {
    const isChange = ({ type, block: id }: (typeof events)[number]) =>
      type !== 'Updated' || (block.isValid(id) && block.getType(id) !== '//zv.zelvan.ozm/camera')
    if (!frame && events.some(isChange)) frame = requestAnimationFrame(keepUp)
  })
  return () => {
    end()
    cancelAnimationFrame(frame)
  }
}
