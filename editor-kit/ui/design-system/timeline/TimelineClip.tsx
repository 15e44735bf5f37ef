/*
 * Draws one clip as a box and carries the parts that go inside it, such as texts, trim handles and
 * a menu, as properties of the component. It keeps no state and does no dragging: callers pass
 * refs and attach their own handling to the elements they receive. Selection and the wish when a
 * part is seen are only written out as classes and data attributes, for style sheets to act on.
 */
import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, CSSProperties, KeyboardEventHandler, ReactNode, Ref } from 'react'
import { useContext } from 'react'
import { Button, type ButtonProps } from '../button'
import { Menu } from '../menu'
import { Popover, type PopoverProps } from '../popover'
import { ThemeContext } from '../theme'
import { Tooltip } from '../tooltip'
import styles from './TimelineClip.module.css'

/** When a part of a clip is seen. */
type Show = 'always' | 'hover' | 'selected' | 'both'

/**
 * Only the text parts pass `show` on; Atlas and Thumbnail take the class and the children alone.
 */
interface PartProps {
  readonly className?: string
  readonly children?: ReactNode
  readonly show?: Show
}

/**
 * The outer element's ref goes by the name moveRef, and keys are heard on the inner focus target,
 * hence the two omissions.
 */
interface TimelineClipProps extends Omit<ComponentPropsWithRef<'div'>, 'ref' | 'onKeyDown'> {
  readonly isSelected?: boolean
  /** Holds nothing that would have to be cut off. */
  readonly isPlain?: boolean
  /** By which the clip is moved. */
  readonly moveRef?: Ref<HTMLDivElement>
  /**
   * In pixels, as is the inset at the end.
   */
  readonly edgeInsetStart?: number
  readonly edgeInsetEnd?: number
  readonly onKeyDown?: KeyboardEventHandler
}

/** The face of one clip on a row of a timeline. */
export function TimelineClip(props: TimelineClipProps) {
  const {
    isSelected = false,
    isPlain = false,
    moveRef,
    edgeInsetStart = 0,
    edgeInsetEnd = 0,
    children,
    className,
    ...rest
  } = props
  // These belong to the focus target, except for the style, which is merged with the insets below.
  // Without a tabIndex there is no such target, and then the label and the key handler have no
  // effect.
  const { tabIndex, 'aria-label': ariaLabel, onKeyDown, style, ...attributes } = rest
  const { scale } = useContext(ThemeContext)
  const insets = { '--clip-inset-start': `${edgeInsetStart}px`, '--clip-inset-end': `${edgeInsetEnd}px` }
  // One inset is enough to write both variables: 8 and 0 give 8px and 0px. With none, neither is
  // set, and values from elsewhere can apply.
  const hasInsets = edgeInsetStart !== 0 || edgeInsetEnd !== 0
  // The focus target stands beside the children, not around them, so a key pressed on a button
  // inside the clip doesn't bubble to onKeyDown.
  return (
    <div
      {...attributes}
      ref={moveRef}
      data-selected={isSelected}
      className={classNames(
        styles.block,
        isSelected && styles.selected,
        isPlain && styles.plain,
        scale === 'modern' && styles.modern,
        className,
      )}
      style={{ ...style, ...(hasInsets && (insets as CSSProperties)) }}
    >
      {tabIndex !== undefined && (
        // biome-ignore lint/a11y/useSemanticElements: it lies under the clip's own buttons
        <div
          role="button"
          tabIndex={tabIndex}
          aria-pressed={isSelected}
          aria-label={ariaLabel}
          className={styles.focusTarget}
          data-clip-focus-target=""
          onKeyDown={onKeyDown}
        />
      )}
      {children}
    </div>
  )
}
TimelineClip.displayName = 'designsystem/TimelineClip'

/**
 * Called once for each part when the module loads. Made during rendering, a part would be a new
 * component each time and React would mount it afresh.
 */
const textPart =
  (name: string | undefined) =>
  ({ className, children, show = 'always' }: PartProps) => (
    <span className={classNames(name, className)} data-show={show}>
      {children}
    </span>
  )

TimelineClip.Meta = textPart(styles.meta)
TimelineClip.MetaLabel = textPart(styles.metaLabel)
TimelineClip.MetaIcon = textPart(styles.metaIcon)
TimelineClip.Description = textPart(styles.description)

TimelineClip.Atlas = ({ className, children }: PartProps) => (
  <div className={classNames(styles.atlas, className)}>{children}</div>
)
TimelineClip.Thumbnail = ({ className, children }: PartProps) => (
  <div className={classNames(styles.thumbnail, className)}>{children}</div>
)

interface TrimHandlesProps {
  readonly show?: Show
  readonly trimLeftRef?: Ref<HTMLSpanElement>
  readonly trimRightRef?: Ref<HTMLSpanElement>
  /** There is no more of the media on that side. */
  readonly limitReachedLeft?: boolean
  readonly limitReachedRight?: boolean
}

/**
 * The left path goes from x 11 to 5 and back, so its tip points left; the limit is an upright line
 * in the middle of a box 8 wide.
 */
const glyphs = { left: 'M11 4 5 10l6 6', right: 'M5 4l6 6-6 6', limit: 'M4 4v12' }

/**
 * The path is drawn twice because SVG paints in order: the rim comes first and lies under the
 * stroke.
 */
const TrimGlyph = ({ name }: { readonly name: keyof typeof glyphs }) => (
  <svg viewBox={name === 'limit' ? '0 0 8 20' : '0 0 16 20'} aria-hidden="true">
    <path d={glyphs[name]} className={styles.glyphRim} />
    <path d={glyphs[name]} />
  </svg>
)

// A reached limit changes only the glyph. The handle and its ref stay, so the clip can still be
// trimmed the other way from there.
TimelineClip.TrimHandles = function TrimHandles({ show = 'always', ...props }: TrimHandlesProps) {
  return (
    <>
      <span ref={props.trimLeftRef} className={classNames(styles.trimHandle, styles.trimHandleLeft)} data-show={show}>
        <TrimGlyph name={props.limitReachedLeft ? 'limit' : 'left'} />
      </span>
      <span ref={props.trimRightRef} className={classNames(styles.trimHandle, styles.trimHandleRight)} data-show={show}>
        <TrimGlyph name={props.limitReachedRight ? 'limit' : 'right'} />
      </span>
    </>
  )
}

/**
 * Popover takes a pair of children, trigger and content. The trigger is made here, so the caller
 * gives only the second, a function.
 */
interface ContextMenuProps extends Omit<ButtonProps, 'children'> {
  readonly show?: Show
  readonly children: PopoverProps['children'][1]
  readonly returnFocus?: PopoverProps['returnFocus']
  readonly closeOnWheel?: boolean
}

TimelineClip.ContextMenu = function ClipContextMenu(props: ContextMenuProps) {
  // The label is taken out because it serves twice, as the tooltip's text and as the name of a
  // button that shows just an icon.
  const { show, children, returnFocus, closeOnWheel, 'aria-label': label, ...button } = props
  // Order matters on the button: what the popover needs overrides the caller's props, and the
  // label, look and class set after it override both.
  return (
    <Popover returnFocus={returnFocus} closeOnWheel={closeOnWheel} noContentPadding>
      {(trigger) => (
        <Tooltip label={label}>
          <Button
            {...button}
            {...trigger}
            aria-label={label}
            data-show={show}
            variant="regular"
            icon="@zelvan/MoreOptionsHorizontal"
            className={styles.contextMenu}
          />
        </Tooltip>
      )}
      {(popover) => <Menu.Container>{children(popover)}</Menu.Container>}
    </Popover>
  )
}

TimelineClip.ContextMenuItem = Menu.Item
