/*
 * Draws a button with a picture, its children and a tooltip made from its label. The address goes
 * to `useImageState`, which reads the rendered `img` through a ref and hands back a state and two
 * listeners; here the state only adds the loaded class. Whether the card is chosen is left to its
 * owner: a press changes nothing by itself.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, useRef } from 'react'
import { ConditionalTooltip } from '../tooltip'
import styles from './Card.module.css'
import { type ImageState, useImageState } from './useImageState'

/**
 * The values are class names of the CSS module, looked up as `styles[height]`, so a rename has to
 * happen in both.
 */
const Height = {
  Default: 'defaultHeight',
  Short: 'shortHeight',
  ExtraShort: 'extraShortHeight',
  Auto: 'autoHeight',
} as const

export interface CardProps extends ComponentPropsWithRef<'button'> {
  /** Chosen or not. Cards that can't be, such as pictures to be placed, leave it open. */
  readonly isActive?: boolean
  /**
   * Adds to the native `disabled`: either one disables the button.
   */
  readonly isDisabled?: boolean
  /**
   * Left out or empty, no `img` is rendered and the state is `idle`.
   */
  readonly backgroundImage?: string
  readonly backgroundType?: 'cover' | 'contain'
  readonly height?: (typeof Height)[keyof typeof Height]
  readonly disableTooltip?: boolean
  /**
   * Also called on mount, with the state the picture has then.
   */
  readonly onImageLoadChange?: (state: ImageState) => void
  readonly crossOrigin?: 'anonymous' | 'use-credentials'
  readonly 'data-cy'?: string
}

/** A picture to choose, such as an asset of a library. */
export const Card = Object.assign(
  ({
    children,
    isActive,
    isDisabled = false,
    backgroundImage,
    backgroundType = 'cover',
    height = Height.Default,
    disableTooltip = false,
    onImageLoadChange,
    crossOrigin = 'anonymous',
    className,
    ...attributes
  }: CardProps) => {
    const label = attributes['aria-label']
    // The `img` below is keyed by its address, so a new picture gets a new element, and `complete`
    // and `naturalWidth` aren't read from the one before.
    const image = useRef<HTMLImageElement>(null)
    const { state, ...listeners } = useImageState(image, backgroundImage, onImageLoadChange)
    // `type` and `aria-pressed` stand before the spread and can be overridden; the attributes
    // after it can't.
    return (
      <ConditionalTooltip label={label} showTooltip={Boolean(label) && !disableTooltip}>
        <button
          type="button"
          aria-pressed={isActive}
          {...attributes}
          disabled={isDisabled || attributes.disabled}
          data-active={isActive ?? false}
          data-cy={attributes['data-cy'] ?? attributes.name}
          className={classNames(styles.block, styles[height], className)}
        >
          {backgroundImage && (
            <img
              key={backgroundImage}
              ref={image}
              src={backgroundImage}
              alt={label ?? ''}
              crossOrigin={crossOrigin}
              draggable={false}
              className={classNames(
                styles.backgroundImage,
                styles[backgroundType],
                state === 'loaded' && styles.backgroundImageLoaded,
              )}
              {...listeners}
            />
          )}
          <span className={styles.content}>{children}</span>
          <span className={styles.stateRepresentation} />
        </button>
      </ConditionalTooltip>
    )
  },
  { Height, displayName: 'designsystem/Card' },
)
