/*
 * Shows the timeline and the trimming parts at work on made-up data, as two named states of one
 * specimen. Each state is a component that holds its values in React state and feeds changes
 * straight back, so the parts can be dragged and used as in an editor. In the first, one scale of
 * pixels per second goes to ruler, rows and play head, which keeps them in line.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { MediaSeeker, MediaStrip, MediaTrim } from '../media'
import { NewTimeline, TimelineClip, TimelinePlayHead, TimelineRuler, type TimelineTrack } from '.'

const clip = (id: string, start: number, duration: number) => ({ id, start, duration, trimOffset: 0, maxDuration: 6 })
/**
 * Times are in seconds. The film row has no gaps, as Waves ends at 2 where Diver starts; the
 * titles leave one from 2 to 4.
 */
const film: readonly TimelineTrack[] = [
  { id: 'titles', elements: [clip('Title', 0.5, 1.5), clip('Date', 4, 1.5)] },
  { id: 'film', elements: [clip('Waves', 0, 2), clip('Diver', 2, 2), clip('Shore', 4, 2)] },
]
/**
 * Each colour fills a third of the strip and is also its React key, so no two may be equal.
 */
const colors = ['#f4a03b', '#2a7f8e', '#0e2b3a']

function Film() {
  const [tracks, setTracks] = useState(film)
  const [time, setTime] = useState(1.5)
  const [selected, select] = useState('Diver')
  // The 7 seconds of the ruler take 560 of the 640 pixels, and the play head starts at 1.5 × 80 =
  // 120.
  const pxPerSec = 80
  return (
    <div style={{ position: 'relative', width: 640 }}>
      <TimelineRuler pixelRatio={pxPerSec} maxDuration={7} />
      <NewTimeline
        tracks={tracks}
        pxPerSec={pxPerSec}
        elementHeight={40}
        allowDropOnNewTrack
        onChange={setTracks}
        renderContent={({ element, moveRef, trimLeftRef, trimRightRef }) => (
          <TimelineClip
            moveRef={moveRef}
            isSelected={element.id === selected}
            tabIndex={0}
            aria-label={String(element.id)}
            onPointerDown={() => select(String(element.id))}
          >
            <TimelineClip.TrimHandles show="both" trimLeftRef={trimLeftRef} trimRightRef={trimRightRef} />
            <TimelineClip.Meta>
              <TimelineClip.MetaLabel>{element.id}</TimelineClip.MetaLabel>
            </TimelineClip.Meta>
          </TimelineClip>
        )}
      />
      <TimelinePlayHead
        ariaLabel="Play head"
        pixelRatio={pxPerSec}
        totalDuration={7}
        playbackTime={time}
        onDrag={setTime}
      />
    </div>
  )
}

/**
 * The part runs from offset to offset plus length, at first from 2 to 6 of 10 seconds, and these
 * ends bound the seeker, whose time starts at 3.
 */
function Trim() {
  const [offset, setOffset] = useState(2)
  const [length, setLength] = useState(4)
  const [time, setTime] = useState(3)
  // Fits a state setter to a caller that hands over a number or a function without arguments. The
  // function is called here, so the setter gets a plain number.
  const take = (set: (value: number) => void) => (next: number | (() => number)) =>
    set(typeof next === 'function' ? next() : next)
  return (
    <div style={{ width: 420, paddingTop: 8 }}>
      <MediaSeeker mediaDuration={10} offset={time} setOffset={setTime} min={offset} max={offset + length} showTime>
        <MediaTrim
          mediaDuration={10}
          trimOffset={offset}
          trimLength={length}
          setTrimOffset={take(setOffset)}
          setTrimLength={take(setLength)}
          startHandleAriaLabel="Start"
          endHandleAriaLabel="End"
          renderBackground={() => (
            <div style={{ display: 'flex', height: '100%' }}>
              {colors.map((color) => (
                <div key={color} style={{ flex: 1 }}>
                  <MediaStrip.Background.SolidColor color={color} />
                </div>
              ))}
            </div>
          )}
        />
      </MediaSeeker>
    </div>
  )
}

export default {
  part: 'Timeline',
  wide: true,
  states: { 'rows of a film': Film, 'a part of a film': Trim },
} satisfies Specimens
