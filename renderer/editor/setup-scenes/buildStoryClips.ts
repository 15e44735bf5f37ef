/*
 * Builds a timeline with two parallel parts: a track that plays the pictures one after the other,
 * and titles placed directly on the page with their own times. Both use the same clip length,
 * which keeps each title over its picture.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { addRectangle, addText, paper } from './newBlocks'

const clipSeconds = 5

const clips = [
  {
    name: 'The slow weekend',
    picture: 'sample-leaf.svg',
    title: { name: 'First clip title', text: 'Less rush.\nMore green.' },
  },
  {
    name: 'A little space to grow',
    picture: 'sample-leaf-2.svg',
    title: { name: 'Second clip title', text: 'Make room\nfor the outdoors.' },
  },
] as const

/** Fills a new page with a short film of two pictures, each with its title. */
export function buildStoryClips({ block }: TrelvoEngine, page: BlockId): void {
  const seconds = clips.length * clipSeconds
  const size = { width: block.getWidth(page), height: block.getHeight(page) }
  const track = block.create('track')
  block.setName(track, 'Story clips')
  block.setBool(track, 'track/automaticallyManageBlockOffsets', true)
  block.appendChild(page, track)
  // The title measures are fixed for a page 1080 wide: 90 + 900 leaves 90 on the right as well.
  // Only the pictures take the page's real size.
  const ground = { name: 'Title background', x: 0, y: 0, width: 1080, height: 500, role: 'paper' } as const
  block.setDuration(addRectangle(block, page, { ...ground, fill: paper }), seconds)

  for (const [index, { name, picture, title }] of clips.entries()) {
    // No time offset is set here, since the track lines its clips up itself.
    const clip = addRectangle(block, track, { name, x: 0, y: 0, ...size, fill: picture })
    block.setDuration(clip, clipSeconds)
    const text = addText(block, page, { ...title, x: 90, y: 160, width: 900, fontSize: 100 })
    // The titles lie outside the track, so they need offsets by hand: 0 and 5 seconds.
    block.setTimeOffset(text, index * clipSeconds)
    block.setDuration(text, clipSeconds)
    block.setScopeEnabled(text, 'text/edit', true)
  }
  // Two clips of 5 seconds make 10, the same length as the ground behind the titles.
  block.setDuration(page, seconds)
  block.setPlaybackTime(page, 0)
}
