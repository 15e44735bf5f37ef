/*
 * Draws progress as an SVG ring on a field of 40 by 40. For a known share, a single dash as long
 * as the circumference is shifted back by the part still to do, with a spring between values and a
 * faint arc turning on top. For an unknown length, a shorter dash is moved by SVG animations
 * alone. Both use the same radius, which keeps the stroke inside the field.
 */
import { classNames } from 'basics/react'
import { clampBetween } from 'editor-kit/ui/design-rules'
import { motion } from 'motion/react'
import { type CSSProperties, useId } from 'react'
import styles from './CircularProgress.module.css'

export interface CircularProgressProps {
  readonly variant?: 'indeterminate' | 'determinate'
  readonly value?: number
  readonly max?: number
  /** In units of the drawing, which is 40 wide. */
  readonly strokeWidth?: number
  /**
   * Drawn as text in the middle of the ring; an empty one draws nothing.
   */
  readonly label?: string
  readonly className?: string
  readonly style?: CSSProperties
}

/** A ring that turns while something of unknown length goes on, or fills as it goes. */
export function CircularProgress({
  variant = 'indeterminate',
  value = 0,
  max = 100,
  strokeWidth = 4,
  label,
  className,
  style,
}: CircularProgressProps) {
  // Half of the stroke lies outside the radius. A width of 4 gives a radius of 18, so the stroke
  // just reaches the edge at 20, and the circumference is about 113.1.
  const radius = (40 - strokeWidth) / 2
  const circumference = 2 * Math.PI * radius
  const isDeterminate = variant === 'determinate'
  // For 75 of 100 the share is 0.75, and the dash is shifted by a quarter of 113.1, about 28.3,
  // which leaves three quarters visible. A max of zero or less gives an empty ring instead of a
  // division by zero.
  const share = max > 0 ? clampBetween(value / max, 0, 1) : 0
  return (
    <svg
      viewBox="0 0 40 40"
      role="progressbar"
      aria-valuemin={isDeterminate ? 0 : undefined}
      aria-valuemax={isDeterminate ? max : undefined}
      aria-valuenow={isDeterminate ? value : undefined}
      className={classNames(styles.block, className)}
      style={style}
      fill="none"
      strokeWidth={strokeWidth}
    >
      {isDeterminate ? (
        <>
          <circle className={styles.track} cx={20} cy={20} r={radius} />
          <motion.circle
            className={styles.progress}
            cx={20}
            cy={20}
            r={radius}
            strokeLinecap="round"
            transform="rotate(-90 20 20)"
            strokeDasharray={circumference}
            initial={false}
            animate={{ strokeDashoffset: (1 - share) * circumference }}
            transition={{ type: 'spring', bounce: 0 }}
          />
          <Sheen radius={radius} strokeWidth={strokeWidth} />
        </>
      ) : (
        <TurningDash radius={radius} segment={circumference / 1.5} />
      )}
      {label && (
        <text className={styles.label} x={20} y={20} dy="0.1em" textAnchor="middle" dominantBaseline="middle">
          {label}
        </text>
      )}
    </svg>
  )
}

/**
 * The segment is two thirds of the circumference, about 75.4 of 113.1. Halfway, the dash has moved
 * on by one segment and only the last third of the circle shows it. At the end it has moved by two
 * segments, exactly one dash and one gap, so the picture equals the start and the loop has no
 * jump.
 */
function TurningDash({ radius, segment }: { radius: number; segment: number }) {
  // Shared by all three animations, which must keep step; each therefore lists three values, one
  // per key time.
  const timing = { dur: '1.4s', repeatCount: 'indefinite', keyTimes: '0; 0.5; 1', calcMode: 'linear' } as const
  return (
    <g transform="rotate(-90 20 20)">
      <circle className={styles.progress} cx={20} cy={20} r={radius} strokeLinecap="round">
        <animateTransform attributeName="transform" type="rotate" values="0 20 20; 180 20 20; 360 20 20" {...timing} />
        <animate
          attributeName="stroke-dasharray"
          values={`${segment} ${segment}; ${segment} ${1.92 * segment}; ${segment} ${segment}`}
          {...timing}
        />
        <animate attributeName="stroke-dashoffset" values={`0; ${-segment}; ${-2 * segment}`} {...timing} />
      </circle>
    </g>
  )
}

/** Shows that a filling ring is alive while its value rests. */
function Sheen({ radius, strokeWidth }: { radius: number; strokeWidth: number }) {
  // Each ring needs an id of its own, because the stroke finds its gradient by id across the page.
  const gradient = useId()
  // With a stroke of 4 the path runs from 38 to 2 along the lower half of the ring, and the
  // rotation carries it round.
  return (
    <>
      <linearGradient id={gradient} className={styles.sheen}>
        <stop offset="0" stopColor="currentColor" stopOpacity={0.17} />
        <stop offset="1" stopColor="currentColor" stopOpacity={0} />
      </linearGradient>
      <path
        className={styles.sheen}
        d={`M${40 - strokeWidth / 2} 20A${radius} ${radius} 0 0 1 ${strokeWidth / 2} 20`}
        stroke={`url(#${gradient})`}
      >
        <animateTransform
          attributeName="transform"
          type="rotate"
          from="0 20 20"
          to="360 20 20"
          dur="1.3s"
          repeatCount="indefinite"
        />
      </path>
    </>
  )
}
