/*
 * Draws a two-dimensional slider whose pointer and arrow keys both end in `previewShares`, which
 * holds the values between 0 and 1 and hands them to the shared ColorChoice. Moves only preview.
 * Releasing the pointer or an arrow key, or losing focus, commits; a cancelled pointer puts the
 * colour back. A blur after a release commits nothing more, since `commit` needs a choice under
 * way.
 */
import { clamp } from 'basics/numbers'
import type { CSSProperties, KeyboardEvent, PointerEvent } from 'react'
import type { ColorChoice } from './useColorChoice'

interface SaturationAreaProps {
  readonly color: ColorChoice
  readonly disabled: boolean
}

const moves: Readonly<Record<string, readonly [saturation: number, brightness: number]>> = {
  ArrowLeft: [-0.01, 0],
  ArrowRight: [0.01, 0],
  ArrowUp: [0, 0.01],
  ArrowDown: [0, -0.01],
}

/** All saturations and brightnesses of a hue, from left to right and from the bottom up. */
export function SaturationArea({ color, disabled }: SaturationAreaProps) {
  const { hsv, shown, preview, commit, cancel } = color
  const previewShares = (saturation: number, brightness: number) =>
    preview({ s: clamp(saturation, 0, 1), v: clamp(brightness, 0, 1) })
  const previewAt = ({ currentTarget, clientX, clientY }: PointerEvent) => {
    const { left, top, width, height } = currentTarget.getBoundingClientRect()
    // Screen y grows downwards, so brightness is turned round: in an area of 200 by 100 pixels, a
    // point 50 from the left and 20 from the top gives saturation 0.25 and brightness 0.8.
    previewShares((clientX - left) / width, 1 - (clientY - top) / height)
  }
  const onPointerDown = (event: PointerEvent<HTMLDivElement>) => {
    if (disabled || event.button !== 0) return
    event.preventDefault()
    event.currentTarget.focus()
    // Capture keeps the moves coming once the pointer leaves the area; the clamping then holds the
    // colour at the edge.
    event.currentTarget.setPointerCapture(event.pointerId)
    previewAt(event)
  }
  const onKeyDown = (event: KeyboardEvent) => {
    const move = moves[event.key]
    if (disabled || !move) return
    event.preventDefault()
    // Starts from the latest choice rather than the drawn one, so that repeated keys add up before
    // the next drawing. With Shift a step is 0.1 instead of 0.01.
    const { s, v } = color.latest()
    const pace = event.shiftKey ? 10 : 1
    previewShares(s + move[0] * pace, v + move[1] * pace)
  }

  const [saturation, brightness] = [hsv.s, hsv.v].map((share) => Math.round(share * 100))
  return (
    <div
      className="style-picker-area"
      role="slider"
      tabIndex={disabled ? undefined : 0}
      aria-label="Saturation and brightness"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={saturation}
      aria-valuetext={`Saturation ${saturation}%, brightness ${brightness}%`}
      aria-disabled={disabled || undefined}
      style={{ '--picker-hue': Math.round(hsv.h) } as CSSProperties}
      onPointerDown={onPointerDown}
      onPointerMove={(event) => event.buttons > 0 && color.isUnderWay() && previewAt(event)}
      onPointerUp={commit}
      onPointerCancel={cancel}
      onKeyDown={onKeyDown}
      onKeyUp={({ key }) => key in moves && commit()}
      onBlur={commit}
    >
      <span style={{ left: `${hsv.s * 100}%`, top: `${(1 - hsv.v) * 100}%`, background: shown }} />
    </div>
  )
}
