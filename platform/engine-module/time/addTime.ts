import type { Block } from '../document'
import type { Engine } from '../Engine'
import { motionOf } from './motion/motionOf'
import { paintPieces } from './motion/paintPieces'
import { whatIsSeen } from './whatIsSeen'

/** Shows blocks in their time alone, and on their way in, out and over to the next. */
export function addTime(engine: Engine): void {
  const { blocks, events, frame, keyframes, painters, screen, times } = engine
  painters.hides.push((block) => !times.isNow(block))
  painters.paintMoving = (painting, block, draw) => {
    const pieces = motionOf(engine, block)
    if (pieces) paintPieces(engine, painting, block, pieces, draw)
    else draw()
  }

  const newsOfKeyframes = keyframes.watch()
  const seen = new Map<Block, string>()
  /** Pages whose time has changed since the last update. */
  const touched = new Set<Block>()
  blocks.observe({
    removed: (block) => void seen.delete(block),
    changed: (block, field) => {
      if (field === 'playbackTime' || field === 'playing') touched.add(block)
      // It is seen instead of others.
      if (field === 'soloPlaybackEnabled') screen.repaint()
    },
  })
  frame.on('layout', () => {
    for (const [block, field] of newsOfKeyframes()) {
      screen.follow(block, field)
      // What stands beside a selected block goes along. Nothing does while the page plays.
      if (!times.isMoving(block)) events.changes.changed(block, field)
    }
    for (const page of touched) {
      const now = blocks.has(page) ? whatIsSeen(engine, page) : undefined
      if (now === undefined || now !== seen.get(page)) screen.repaint()
      if (now !== undefined) seen.set(page, now)
      else seen.delete(page)
    }
    touched.clear()
  })
}
