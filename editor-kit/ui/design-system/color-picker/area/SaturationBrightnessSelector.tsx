import { classNames, useDrawnElement } from 'basics/react'
import { clampBetween, type HSVColor, hsvToRgb, rgbaToHex } from 'editor-kit/ui/design-rules'
import { type CSSProperties, useCallback, useLayoutEffect, useRef } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../../keyboard'
import { useFollowedPointer } from '../useFollowedPointer'
import styles from './SaturationBrightnessSelector.module.css'

interface SaturationBrightnessSelectorProps {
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
  const area = useDrawnElement<HTMLDivElement>()
  const thumb = useThumb(value)

  /** In pixels from the area's top left corner. */
  const moveTo = (x: number, y: number) => {
    const { width, height } = area.current.getBoundingClientRect()
    if (width === 0 || height === 0) return
    const next = { h: value.h, s: clampBetween(x / width, 0, 1), v: 1 - clampBetween(y / height, 0, 1) }
    thumb.show(next)
    onChange(next)
  }
  const moveToPointer = ({ clientX, clientY }: { readonly clientX: number; readonly clientY: number }) => {
    const { left, top } = area.current.getBoundingClientRect()
    moveTo(clientX - left, clientY - top)
  }
  const follow = useFollowedPointer(moveToPointer, () => onRelease?.())
  useKeyboardShortcuts(
    nudges.map(([keys, direction, x, y]) => ({
      keys,
      description: `Nudge the saturation/brightness selector ${direction}`,
      when: () => !isDisabled && isFocusInside(area),
      run: () => {
        const { width, height } = area.current.getBoundingClientRect()
        const { s, v } = thumb.shown()
        moveTo(s * width + x, (1 - v) * height + y)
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
        aria-valuenow={Math.round(value.s * 100)}
        aria-valuetext={`${Math.round(value.s * 100)} %, ${Math.round(value.v * 100)} %`}
        aria-disabled={isDisabled}
        tabIndex={isDisabled ? -1 : 0}
        data-cy="saturationBrightnessSelector"
        className={styles.gradient}
        style={{ '--ozm_internal-SaturationBrightnessSelector-current-hue': shareOf(360, value.h) } as CSSProperties}
        onPointerDown={(press) => {
          if (!isDisabled && follow(press)) moveToPointer(press)
        }}
        onKeyUp={({ key }) => {
          if (arrowKeys.includes(key)) onRelease?.()
        }}
      >
        <div ref={thumb.element} data-cy="saturationBrightnessSelectorThumb" className={styles.thumb} />
      </div>
    </div>
  )
}
SaturationBrightnessSelector.displayName = 'designsystem/SaturationBrightnessSelector'

/**
 * Of 1, in hundredths of `whole`. The last digits differ when an owner stores its colour in another form, and each would be painted
 * anew.
 */
const shareOf = (whole: number, share: number) => Math.round(share * whole * 100) / 100

/**
 * Where the thumb is: where the person moved it, until the owner says otherwise. It is placed by hand, since a drag must not wait for
 * the owner to render.
 */
function useThumb({ h, s, v }: HSVColor) {
  const element = useDrawnElement<HTMLDivElement>()
  const latest = useRef<HSVColor>({ h, s, v })
  const show = useCallback((color: HSVColor) => {
    latest.current = color
    const { style } = element.current
    style.translate = `calc(${shareOf(100, color.s)}cqw - 50%) calc(${shareOf(100, 1 - color.v)}cqh - 50%)`
    style.background = rgbaToHex({ ...hsvToRgb(color), a: 1 })
  }, [])
  useLayoutEffect(() => show({ h, s, v }), [show, h, s, v])
  return { element, show, shown: () => latest.current }
}
