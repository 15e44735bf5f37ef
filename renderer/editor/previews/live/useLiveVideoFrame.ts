import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { useEffect, useMemo, useRef, useState } from 'react'
import { mirrorPageFrames } from './mirrorPageFrames'
import { sceneModeOf } from './sceneModeOf'

/** A page of a video as it plays in the editor. */
export interface LiveFrame {
  /** Has the last frame that was copied. */
  readonly canvas: HTMLCanvasElement
  readonly playing: boolean
  /** That frame is still what the page looks like. */
  readonly framed: boolean
  /** Starts or stops the page. */
  toggle(): void
}

/** Milliseconds. The editor's own controls play the page, too. */
const readPause = 250

/** `still` is the page's picture: another one means that the last frame is out of date. */
export function useLiveVideoFrame(
  engine: TrelvoEngine,
  page: BlockId | undefined,
  still: string | undefined,
): LiveFrame | undefined {
  const shown = sceneModeOf(engine) === 'Video' ? page : undefined
  const [played, setPlayed] = useState<BlockId>()
  const playing = shown !== undefined && played === shown
  const canvas = useMemo(() => document.createElement('canvas'), [page])
  const starting = useRef(0)
  const framed = useRef<{ readonly canvas: HTMLCanvasElement; readonly still: string | undefined }>(undefined)

  useEffect(() => {
    if (shown === undefined) return
    const read = () => {
      const { block } = engine
      setPlayed(block.isValid(shown) && block.isPlaying(shown) ? shown : undefined)
    }
    read()
    const timer = setInterval(read, readPause)
    return () => {
      clearInterval(timer)
      cancelAnimationFrame(starting.current)
    }
  }, [engine, shown])
  useEffect(() => (playing ? mirrorPageFrames(engine, shown, canvas) : undefined), [engine, shown, canvas, playing])

  if (playing) framed.current = { canvas, still }
  else if (framed.current?.canvas !== canvas || framed.current.still !== still) framed.current = undefined
  if (shown === undefined) return undefined

  const toggle = () => {
    const { block } = engine
    cancelAnimationFrame(starting.current)
    if (!block.isValid(shown)) return
    const starts = !block.isPlaying(shown)
    setPlayed(starts ? shown : undefined)
    if (!starts) return block.setPlaying(shown, false)
    for (const selected of block.findAllSelected()) block.setSelected(selected, false)
    // By then the canvas shows the page without the outlines of the selection.
    starting.current = requestAnimationFrame(() => {
      starting.current = requestAnimationFrame(() => {
        if (!block.isValid(shown)) return
        // It would stop at once.
        if (block.getPlaybackTime(shown) >= block.getDuration(shown)) block.setPlaybackTime(shown, 0)
        block.setPlaying(shown, true)
      })
    })
  }
  return { canvas, playing, framed: framed.current !== undefined, toggle }
}
