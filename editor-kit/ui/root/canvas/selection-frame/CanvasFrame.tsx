/*
 * Draws a `div` that covers a possibly rotated area given by its centre and size. The edges are
 * rounded outwards, and the rounded box is then placed by a transform alone.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './box.module.css'

interface CanvasFrameProps extends ComponentPropsWithRef<'div'> {
  readonly width: number
  readonly height: number
  /** Radians. */
  readonly rotation: number
  /** Of the centre. */
  readonly position?: { readonly x: number; readonly y: number }
  readonly isPage?: boolean
}

const origin = { x: 0, y: 0 }

/** A box over something on the canvas, on whole pixels. */
export function CanvasFrame({
  width,
  height,
  rotation,
  position = origin,
  style,
  isPage,
  className,
  ...attributes
}: CanvasFrameProps) {
  // Rounding down here and up at the far edge never cuts the area: a centre of 10.3 and a width of
  // 5 reach from 7.8 to 12.8, which gives a left of 7 and a box width of 13 - 7 = 6.
  const left = Math.floor(position.x - width / 2)
  const top = Math.floor(position.y - height / 2)
  const boxWidth = Math.ceil(position.x + width / 2) - left
  const boxHeight = Math.ceil(position.y + height / 2) - top
  const transform = [
    `translate3d(${left + boxWidth / 2}px, ${top + boxHeight / 2}px, 0px)`,
    `rotate(${(rotation * 180) / Math.PI}deg)`,
    `translate3d(${-boxWidth / 2}px, ${-boxHeight / 2}px, 0px)`,
  ].join(' ')
  // A caller's `style` can replace width and height, but not the transform, and its `onClick` is
  // overridden, because those come later.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only keeps presses from the canvas
    // biome-ignore lint/a11y/useKeyWithClickEvents: only keeps presses from the canvas
    <div
      data-cy="canvas-frame"
      {...attributes}
      className={classNames(
        styles.block,
        className,
        isPage ? styles.page : styles.nonPageBoxShadow,
        isPage && styles.disabledFrame,
      )}
      style={{ width: boxWidth, height: boxHeight, ...style, transform }}
      onClick={(event) => event.stopPropagation()}
    />
  )
}
