import { classNames, movingClass } from 'editor-kit/ui/design-system'
import type { ComponentPropsWithRef } from 'react'
import styles from './box.module.css'

interface FramePlace {
  readonly width: number
  readonly height: number
  /** Radians. */
  readonly rotation: number
  /** Of the centre. */
  readonly position?: { readonly x: number; readonly y: number }
}

interface CanvasFrameProps extends FramePlace, ComponentPropsWithRef<'div'> {
  readonly isPage?: boolean
}

const origin = { x: 0, y: 0 }

/** On whole pixels. */
export function frameStyle({ width, height, rotation, position = origin }: FramePlace) {
  const left = Math.floor(position.x - width / 2)
  const top = Math.floor(position.y - height / 2)
  const boxWidth = Math.ceil(position.x + width / 2) - left
  const boxHeight = Math.ceil(position.y + height / 2) - top
  const transform = [
    `translate3d(${left + boxWidth / 2}px, ${top + boxHeight / 2}px, 0px)`,
    `rotate(${(rotation * 180) / Math.PI}deg)`,
    `translate3d(${-boxWidth / 2}px, ${-boxHeight / 2}px, 0px)`,
  ].join(' ')
  return { width: `${boxWidth}px`, height: `${boxHeight}px`, transform }
}

/** A box over something on the canvas. */
export function CanvasFrame({
  width,
  height,
  rotation,
  position,
  style,
  isPage,
  className,
  ...attributes
}: CanvasFrameProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only keeps presses from the canvas
    // biome-ignore lint/a11y/useKeyWithClickEvents: only keeps presses from the canvas
    <div
      data-cy="canvas-frame"
      {...attributes}
      className={classNames(
        styles.block,
        movingClass,
        className,
        isPage ? styles.page : styles.nonPageBoxShadow,
        isPage && styles.disabledFrame,
      )}
      style={{ ...style, ...frameStyle({ width, height, rotation, position }) }}
      onClick={(event) => event.stopPropagation()}
    />
  )
}
