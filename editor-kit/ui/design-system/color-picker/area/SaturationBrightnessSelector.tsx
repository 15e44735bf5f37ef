import { clampBetween, type HSVColor, hsvToRgb, rgbaToHex } from 'editor-kit/ui/design-rules'
import { type CSSProperties, useRef, useState } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../../keyboard'
import { classNames } from '../../react/classNames'
import { useFollowedPointer } from '../useFollowedPointer'
import styles from './SaturationBrightnessSelector.module.css'

export interface SaturationBrightnessSelectorProps {
  readonly value: HSVColor
  readonly onChange: (value: HSVColor) => void
  /** A drag or a key press has ended. */
  readonly onRelease?: () => void
  readonly 'aria-label'?: string
  readonly isDisabled?: boolean
  readonly className?: string
}

/** Pixels that an arrow key moves the thumb. */
const nudge = 5
const nudges = [
  ['ArrowUp', 'up', 0, -nudge],
  ['ArrowDown', 'down', 0, nudge],
  ['ArrowLeft', 'left', -nudge, 0],
  ['ArrowRight', 'right', nudge, 0],
] as const
const arrowKeys: readonly string[] = nudges.map(([key]) => key)

/** All shades of one hue: saturation to the right, brightness to the top. */
export function SaturationBrightnessSelector({
  value,
  onChange,
  onRelease,
  'aria-label': ariaLabel,
  isDisabled = false,
  className,
}: SaturationBrightnessSelectorProps) {
  const area = useRef<HTMLDivElement>(null)
  const [thumb, setThumb] = useThumb(value)

  /** In pixels from the area's top left corner. */
  const moveTo = (x: number, y: number) => {
    const { width, height } = area.current!.getBoundingClientRect()
    if (width === 0 || height === 0) return
    const next = { h: value.h, s: clampBetween(x / width, 0, 1), v: 1 - clampBetween(y / height, 0, 1) }
    setThumb(next)
    onChange(next)
  }
  const moveToPointer = ({ clientX, clientY }: { readonly clientX: number; readonly clientY: number }) => {
    const { left, top } = area.current!.getBoundingClientRect()
    moveTo(clientX - left, clientY - top)
  }
  const follow = useFollowedPointer(moveToPointer, () => onRelease?.())
  useKeyboardShortcuts(
    nudges.map(([keys, direction, x, y]) => ({
      keys,
      description: `Nudge the saturation/brightness selector ${direction}`,
      when: () => !isDisabled && isFocusInside(area),
      run: () => {
        const { width, height } = area.current!.getBoundingClientRect()
        moveTo(thumb.s * width + x, (1 - thumb.v) * height + y)
      },
    })),
  )

  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: a live region that tells the colour as it changes.
    <div
      aria-live="assertive"
      aria-label={ariaLabel}
      className={classNames(styles.block, isDisabled && styles.isDisabled, className)}
    >
      <div
        ref={area}
        role="slider"
        aria-live="off"
        aria-label={ariaLabel}
        aria-valuenow={Math.round(thumb.s * 100)}
        aria-valuetext={`${Math.round(thumb.s * 100)} %, ${Math.round(thumb.v * 100)} %`}
        aria-disabled={isDisabled}
        tabIndex={isDisabled ? -1 : 0}
        data-cy="saturationBrightnessSelector"
        className={styles.gradient}
        style={{ '--ozm_internal-SaturationBrightnessSelector-current-hue': 360 * value.h } as CSSProperties}
        onPointerDown={(press) => {
          if (!isDisabled && follow(press)) moveToPointer(press)
        }}
        onKeyUp={({ key }) => {
          if (arrowKeys.includes(key)) onRelease?.()
        }}
      >
        <div
          data-cy="saturationBrightnessSelectorThumb"
          className={styles.thumb}
          style={{
            translate: `calc(${100 * thumb.s}cqw - 50%) calc(${100 * (1 - thumb.v)}cqh - 50%)`,
            background: rgbaToHex({ ...hsvToRgb({ ...thumb, h: value.h }), a: 1 }),
          }}
        />
      </div>
    </div>
  )
}
SaturationBrightnessSelector.displayName = 'designsystem/SaturationBrightnessSelector'

/** Where the thumb is: where the person moved it, until the owner says otherwise. */
function useThumb(value: HSVColor) {
  const [owned, setOwned] = useState(value)
  const [thumb, setThumb] = useState(value)
  if (owned.s !== value.s || owned.v !== value.v) {
    setOwned(value)
    setThumb(value)
  }
  return [thumb, setThumb] as const
}
