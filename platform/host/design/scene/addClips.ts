import { appendChild, attach, type Block, type Blocks } from 'platform/engine-module/scene-form'
import { overlapBefore, type Stretch } from '../film/cut'
import { make } from './make'

/** Lays a film's clips one behind the other, each giving way to the next. The film ends with the last of them, also once it is cut by hand. */
export function addClips(blocks: Blocks, page: Block, clips: readonly (readonly [clip: Block, time: Stretch])[]): void {
  const track = make(blocks, 'track', { name: 'Story clips', alwaysOnBottom: true })
  appendChild(blocks, page, track)
  const times = clips.map(([, time]) => time)
  for (const [index, [clip, time]] of clips.entries()) {
    setTime(blocks, clip, time)
    // There is more of a film than its clip plays.
    const fill = blocks.get(clip.values.fill)
    if (fill?.type.name === 'fill/video') blocks.write(fill, 'trimLength', time.seconds)
    const overlap = overlapBefore(times, index + 1)
    if (overlap > 0)
      attach(blocks, clip, 'transition', make(blocks, 'transition/cross-fade', { 'playback/duration': overlap }))
    appendChild(blocks, track, clip)
  }
  blocks.write(page, 'durationSource', track.id)
}

/** Words glide in with their picture and go when the next ones come. The first are there at once, for whoever sees one picture only. */
export function showWithPicture(blocks: Blocks, block: Block, time: Stretch, filmSeconds: number): void {
  setTime(blocks, block, time)
  const moving = (kind: string, seconds: number) => make(blocks, `animation/${kind}`, { 'playback/duration': seconds })
  if (time.from > 0) attach(blocks, block, 'inAnimation', moving('pan', 0.6))
  if (time.from + time.seconds < filmSeconds - 0.01) attach(blocks, block, 'outAnimation', moving('fade', 0.3))
}

function setTime(blocks: Blocks, block: Block, { from, seconds }: Stretch): void {
  blocks.write(block, 'timeOffset', from)
  blocks.write(block, 'playback/duration', seconds)
}
