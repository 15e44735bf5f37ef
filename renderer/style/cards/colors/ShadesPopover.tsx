/*
 * Shows the shades of a colour family in a popover beside its block, drawn through a portal and
 * kept in place while anything scrolls or the window is resized. It is first rendered hidden,
 * measured and placed, and only then takes the keyboard if it was opened by a press. Arrow keys
 * move between the shades, and Escape, Tab or a press outside ask the owner to close it.
 */
import { clamp } from 'basics/numbers'
import { useStableCallback } from 'basics/react'
import { type KeyboardEvent, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import type { ColorFamily, Swatch } from 'renderer/bridge'
import { swatchEdge } from '../../canvas/swatchEdge'

interface ShadesPopoverProps {
  readonly family: ColorFamily
  readonly swatches: readonly Swatch[]
  readonly anchor: HTMLElement
  /** It was asked for by a press, and takes the keyboard. */
  readonly focus: boolean
  readonly disabled: boolean
  readonly onPick: (swatchId: string) => void
  readonly onClose: (returnFocus: boolean) => void
  readonly onEnter: () => void
  readonly onLeave: () => void
}

const margin = 8
const distance = 2

/** All shades of a colour family, under the one that stands for it. */
export function ShadesPopover(props: ShadesPopoverProps) {
  const { family, swatches, anchor, focus, disabled, onPick, onEnter, onLeave } = props
  const popover = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<{ readonly left: number; readonly top: number } | null>(null)
  // An id without a swatch is left out.
  const shades = family.colors.flatMap((id) => swatches.find((swatch) => swatch.id === id) ?? [])
  // Keeps one identity across renders. Otherwise a new function from the parent would run the
  // effect below again and pull the focus back to the pressed shade.
  const onClose = useStableCallback(props.onClose)

  useLayoutEffect(() => {
    const follow = () => popover.current && setPlace(placeShades(anchor, popover.current))
    follow()
    // Scroll events don't bubble, so capturing is what catches those of inner scroll areas.
    window.addEventListener('scroll', follow, true)
    window.addEventListener('resize', follow)
    return () => {
      window.removeEventListener('scroll', follow, true)
      window.removeEventListener('resize', follow)
    }
  }, [anchor, shades.length])
  // Each scroll makes a new place object. The effect depends on this boolean instead, so the focus
  // is set once and not at every move.
  const isPlaced = place !== null
  useEffect(() => {
    // A hidden element can't take the focus, so this waits for the place.
    if (!focus || !isPlaced) return undefined
    const buttons = popover.current?.querySelectorAll('button') ?? []
    const pressed = [...buttons].find((button) => button.ariaPressed === 'true')
    ;(pressed ?? buttons[0])?.focus()
    const press = ({ target }: PointerEvent) => {
      // The anchor holds the button that opened the popover and deals with its own presses.
      if (target instanceof Node && !popover.current?.contains(target) && !anchor.contains(target)) onClose(false)
    }
    window.addEventListener('pointerdown', press, true)
    return () => window.removeEventListener('pointerdown', press, true)
  }, [focus, isPlaced, anchor, onClose])

  const onKeyDown = (event: KeyboardEvent) => {
    const direction = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }[event.key]
    if (!direction && event.key !== 'Escape' && event.key !== 'Tab') return
    event.preventDefault()
    event.stopPropagation()
    if (!direction) return onClose(true)
    const buttons = [...(popover.current?.querySelectorAll('button') ?? [])]
    const current = buttons.indexOf(document.activeElement as HTMLButtonElement)
    // Wraps at both ends: from the first of four, -1 % 4 is -1, which at() reads as the last; from
    // the last, 4 % 4 is 0.
    buttons.at((current + direction) % buttons.length)?.focus()
  }
  return createPortal(
    // biome-ignore lint/a11y/useSemanticElements: no form
    <div
      ref={popover}
      className="ik style-steps-pop"
      role="group"
      aria-label={`Shades of ${family.name}`}
      style={place ?? { visibility: 'hidden' }}
      onKeyDown={onKeyDown}
      onPointerEnter={onEnter}
      onPointerLeave={onLeave}
    >
      {shades.map(({ id, name, step, hex }) => (
        <button
          key={id}
          type="button"
          className="style-step"
          aria-label={`${name} ${hex.toUpperCase()}`}
          aria-pressed={id === family.key}
          title={hex.toUpperCase()}
          disabled={disabled}
          onClick={() => onPick(id)}
        >
          <span style={{ background: hex }} data-edge={swatchEdge(hex)} />
          {step || name}
        </button>
      ))}
    </div>,
    anchor.closest('.app') ?? document.body,
  )
}

/** Below the anchor where there is room, or where there is even less above. */
function placeShades(anchor: HTMLElement, popover: HTMLElement) {
  const box = anchor.getBoundingClientRect()
  const { offsetWidth: width, offsetHeight: height } = popover
  const below = box.bottom + distance
  const above = box.top - distance - height
  // In a window 800 high, an anchor from 700 to 740 and a popover of 100 give 842 as the lower
  // edge, past 792, so it goes above at 598. Were that less than the margin, it would stay below.
  const isBelow = below + height <= window.innerHeight - margin || above < margin
  return {
    left: clamp(box.left - margin, margin, window.innerWidth - margin - width),
    top: isBelow ? below : above,
  }
}
