/*
 * Draws the saturation area, the hue slider and the fields for hex and RGB around one colour held
 * by `useColorChoice`. The hue slider previews on each change and commits when the pointer or key
 * is let go or the focus leaves. A typed value is read by its field's `read` first and then goes
 * to `commitTyped`.
 */
import { swatchEdge } from '../canvas/swatchEdge'
import { hexToRgb, normaliseHex, rgbToHex } from './colors'
import { PickerValueInput } from './PickerValueInput'
import { SaturationArea } from './SaturationArea'
import { type ColorChoiceInputs, useColorChoice } from './useColorChoice'
import './picker.css'

const channels = [
  { label: 'R', channel: 'r' },
  { label: 'G', channel: 'g' },
  { label: 'B', channel: 'b' },
] as const

/**
 * Reads a channel from 0 to 255, with null for text that isn't one. Anything but one to three
 * digits becomes 256 and is refused by the same test as a number that is too high: ` 12 ` gives
 * 12, while `300` and `1a` give null.
 */
function readChannel(text: string): number | null {
  const value = /^\d{1,3}$/.test(text.trim()) ? Number(text) : 256
  return value > 255 ? null : value
}

/** Any colour: by pointer, by keys or typed. */
export function ColorPicker(inputs: ColorChoiceInputs) {
  const { disabled } = inputs
  const color = useColorChoice(inputs)
  const { hsv, shown, preview, commit, commitTyped } = color
  // Taken from the shown colour, so a typed channel joins the other two as they stand: R 0 on
  // `#ff8000` gives `#008000`.
  const rgb = hexToRgb(shown)
  return (
    <div className={`style-picker ik${disabled ? ' is-disabled' : ''}`}>
      <SaturationArea color={color} disabled={disabled} />
      <input
        type="range"
        className="style-picker-hue"
        aria-label="Hue"
        min={0}
        max={360}
        step={1}
        value={Math.round(hsv.h)}
        disabled={disabled}
        onChange={({ target }) => preview({ h: Number(target.value) })}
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
