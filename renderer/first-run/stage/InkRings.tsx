import { useDrawnElement } from 'basics/react'
import { useEffect } from 'react'
import { inkRingPath } from './inkRingPath'
import './ink-rings.css'

interface InkRingStroke {
  readonly color: string
  readonly ring: number
  readonly retrace: boolean
  /** Its path before anything moves. */
  readonly path: string
}

const phaseOf = (ring: number) => 2.2 * ring
const startOf = (ring: number) => 1 + 0.6 * ring
/** Seconds in which a ring goes through all its shapes. */
const cycleOf = (ring: number) => 18 + 4 * ring

const inkRingStrokes: readonly InkRingStroke[] = ['#ff6900', '#5426ff', '#00cfa0'].flatMap((color, ring) =>
  [false, true].map((retrace) => ({
    color,
    ring,
    retrace,
    path: inkRingPath(phaseOf(ring), startOf(ring), retrace),
  })),
)

interface InkRingsProperties {
  /** For a place of 18 pixels. */
  readonly small?: boolean
  readonly speed?: number
}

/** Three rings, each drawn and traced again as if by hand, that slowly change their shape. */
export function InkRings({ small = false, speed = 1 }: InkRingsProperties) {
  const drawing = useDrawnElement<SVGSVGElement>()
  useEffect(() => animateRings([...drawing.current.querySelectorAll('path')], speed), [speed])
  return (
    <svg
      ref={drawing}
      className={small ? 'ink-rings ink-rings-small' : 'ink-rings'}
      viewBox="0 0 200 200"
      aria-hidden="true"
      focusable="false"
    >
      {inkRingStrokes.map(({ color, ring, retrace, path }) => (
        <path
          key={`${ring}${retrace}`}
          d={path}
          fill="none"
          stroke={color}
          strokeWidth={retrace ? 0.65 : 2.05}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={retrace ? '17 2 9 1 24 3' : undefined}
          opacity={retrace ? 0.65 : 1}
        />
      ))}
    </svg>
  )
}

const longestStepMs = 50
/** Frames come a little early at times; without this slack every third one would be left out, not every second. */
const redrawGapMs = 1000 / 30 - 1

/** Keeps the rings moving while someone can see them and wants motion. Returns what ends it. */
function animateRings(paths: readonly SVGPathElement[], speed: number): () => void {
  const stillness = matchMedia('(prefers-reduced-motion: reduce)')
  let clock = 0
  let request = 0
  let previous: number | undefined
  let redrawn = Number.NEGATIVE_INFINITY

  const frame = (now: number) => {
    request = requestAnimationFrame(frame)
    clock += Math.min(longestStepMs, now - (previous ?? now))
    previous = now
    if (now - redrawn < redrawGapMs) return
    redrawn = now
    inkRingStrokes.forEach(({ ring, retrace }, i) => {
      const turned = (clock / 1000) * speed * ((2 * Math.PI) / cycleOf(ring))
      paths[i]?.setAttribute('d', inkRingPath(phaseOf(ring), startOf(ring) + turned, retrace))
    })
  }
  const restart = () => {
    cancelAnimationFrame(request)
    previous = undefined
    if (!stillness.matches && !document.hidden) request = requestAnimationFrame(frame)
  }

  restart()
  stillness.addEventListener('change', restart)
  document.addEventListener('visibilitychange', restart)
  return () => {
    cancelAnimationFrame(request)
    stillness.removeEventListener('change', restart)
    document.removeEventListener('visibilitychange', restart)
  }
}
