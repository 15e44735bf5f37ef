/*
 * Shows a page's picture and, when there is a live video, a play button and the canvas on which it
 * plays. The picture stays mounted underneath, so something is there until the first frame is
 * reported.
 */
import { useLayoutEffect, useRef } from 'react'
import type { LiveFrame } from '../../live/useLiveVideoFrame'
import { PagePicture } from './PagePicture'

interface Properties {
  readonly src: string | undefined
  readonly live?: LiveFrame
}

/** A page among the controls of an app that plays videos. A page of a video can be played there. */
export function PreviewMedia({ src, live }: Properties) {
  return (
    <>
      <PagePicture src={src} />
      {live?.framed && <LiveCanvas canvas={live.canvas} />}
      {live && <PlayButton live={live} />}
    </>
  )
}

function LiveCanvas({ canvas }: Pick<LiveFrame, 'canvas'>) {
  const box = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    canvas.className = 'wvq-live'
    // The canvas is made elsewhere and React doesn't render it, so it is put in by hand, before
    // the browser paints.
    box.current?.append(canvas)
    // Without this, a canvas that has been replaced would stay in the box beside the new one.
    return () => canvas.remove()
  }, [canvas])
  return <div ref={box} />
}

function PlayButton({ live: { playing, toggle } }: { readonly live: LiveFrame }) {
  // Names what a click will do, not the present state.
  const label = playing ? 'Pause' : 'Play'
  return (
    <button
      type="button"
      className="wvq-play"
      data-playing={playing}
      aria-label={label}
      title={label}
      onClick={() => toggle()}
    >
      <svg viewBox="0 0 28 28" aria-hidden="true">
        <path d={playing ? 'M7.5 5h4.5v18H7.5ZM16 5h4.5v18H16Z' : 'M8.5 4.8v18.4L23.5 14Z'} />
      </svg>
    </button>
  )
}
