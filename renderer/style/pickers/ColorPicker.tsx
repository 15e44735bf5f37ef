import { type CSSProperties, type KeyboardEvent, type PointerEvent, useEffect, useMemo, useRef } from 'react'
import { clampValue, usePreviewValue } from 'renderer/inspector-kit'
import { useSteadyCallback } from 'renderer/interface'
import { swatchEdge } from '../canvas/swatchEdge'
import { type Hsv, hexToHsv, hexToRgb, hsvToHex, normaliseHex, rgbToHex } from './colours'
import { PickerValueInput } from './PickerValueInput'
import './picker.css'

interface ColorPickerProps {
  readonly hex: string
  readonly disabled: boolean
  /** The colour while it is being chosen; null when it is left as it was. */
  readonly onPreview?: (hex: string | null) => void
  readonly onCommit: (hex: string) => void
}

const channels = [
  { label: 'R', channel: 'r' },
  { label: 'G', channel: 'g' },
  { label: 'B', channel: 'b' },
] as const

const moves: Readonly<Record<string, readonly [saturation: number, brightness: number]>> = {
  ArrowLeft: [-0.01, 0],
  ArrowRight: [0.01, 0],
  ArrowUp: [0, 0.01],
  ArrowDown: [0, -0.01],
}

function readChannel(text: string): number | null {
  const value = /^\d{1,3}$/.test(text.trim()) ? Number(text) : 256
  return value > 255 ? null : value
}

/** Any colour: by pointer, by keys or typed. */
export function ColorPicker({ hex, disabled, onPreview, onCommit }: ColorPickerProps) {
  const lastHue = useRef(0)
  const own = useMemo(() => hexToHsv(hex, lastHue.current), [hex])
  const [hsv, setPreview] = usePreviewValue(own, disabled)
  // What is being chosen and not yet committed. Several moves may come before the next drawing.
  const chosen = useRef<Hsv | null>(null)
  // An untouched picker shows the colour itself, not what the way over the hue makes of it.
  const shown = hsv === own ? hex : hsvToHex(hsv)

  const preview = (next: Hsv) => {
    chosen.current = next
    lastHue.current = next.h
    setPreview(next)
    onPreview?.(hsvToHex(next))
  }
  const commit = () => {
    if (!chosen.current) return
    const next = hsvToHex(chosen.current)
    chosen.current = null
    if (next === hex.toLowerCase()) onPreview?.(null)
    else onCommit(next)
  }
  const commitTyped = (next: string) => {
    if (next === hex.toLowerCase()) return
    setPreview(hexToHsv(next, lastHue.current))
    onPreview?.(next)
    onCommit(next)
  }
  const cancel = useSteadyCallback(() => {
    if (!chosen.current) return
    chosen.current = null
    setPreview(null)
    onPreview?.(null)
  })
  useEffect(() => cancel, [cancel])

  const previewAt = ({ currentTarget, clientX, clientY }: PointerEvent) => {
    const { left, top, width, height } = currentTarget.getBoundingClientRect()
    preview({
      h: (chosen.current ?? hsv).h,
      s: clampValue((clientX - left) / width, 0, 1),
      v: 1 - clampValue((clientY - top) / height, 0, 1),
    })
  }
  const onPointerDown = (event: PointerEvent<HTMLDivElement>) => {
    if (disabled || event.button !== 0) return
    event.preventDefault()
    event.currentTarget.focus()
    event.currentTarget.setPointerCapture(event.pointerId)
    previewAt(event)
  }
  const onKeyDown = (event: KeyboardEvent) => {
    const move = moves[event.key]
    if (disabled || !move) return
    event.preventDefault()
    const { h, s, v } = chosen.current ?? hsv
    const [saturation, brightness] = event.shiftKey ? move.map((step) => step * 10) : move
    preview({ h, s: clampValue(s + saturation!, 0, 1), v: clampValue(v + brightness!, 0, 1) })
  }

  const [saturation, brightness] = [hsv.s, hsv.v].map((share) => Math.round(share * 100))
  const rgb = hexToRgb(shown)
  return (
    <div className={`style-picker ik${disabled ? ' is-disabled' : ''}`}>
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
        onPointerMove={(event) => event.buttons > 0 && chosen.current && previewAt(event)}
        onPointerUp={commit}
        onPointerCancel={cancel}
        onKeyDown={onKeyDown}
        onKeyUp={({ key }) => key in moves && commit()}
        onBlur={commit}
      >
        <span style={{ left: `${hsv.s * 100}%`, top: `${(1 - hsv.v) * 100}%`, background: shown }} />
      </div>
      <input
        type="range"
        className="style-picker-hue"
        aria-label="Hue"
        min={0}
        max={360}
        step={1}
        value={Math.round(hsv.h)}
        disabled={disabled}
        onChange={({ target }) => preview({ ...(chosen.current ?? hsv), h: Number(target.value) })}
        onPointerUp={commit}
        onKeyUp={commit}
        onBlur={commit}
      />
      <div className="style-picker-values">
        <span
          className="style-color-chip"
          role="img"
          aria-label={`Current color ${shown.toUpperCase()}`}
          data-edge={swatchEdge(shown)}
          style={{ background: shown }}
        />
        <PickerValueInput
          label="Hex"
          shown={shown.toUpperCase()}
          disabled={disabled}
          read={normaliseHex}
          onCommit={commitTyped}
        />
        {channels.map(({ label, channel }) => (
          <PickerValueInput
            key={channel}
            label={label}
            shown={String(rgb[channel])}
            disabled={disabled}
            read={readChannel}
            onCommit={(value) => commitTyped(rgbToHex({ ...rgb, [channel]: value }))}
          />
        ))}
      </div>
    </div>
  )
}
