/*
 * Shows options in a list box that keeps the focus on one element and marks the active option by
 * index. The children are read into pieces of rows, and only pieces in sight, and the one with the
 * active option, are drawn. Keys move the active index or choose it; options get the value, the
 * index and `select` through the context, so choosing from either side takes the same path.
 */
import { clamp } from 'basics/numbers'
import { classNames, useStableCallback } from 'basics/react'
import {
  type ComponentPropsWithoutRef,
  type CSSProperties,
  memo,
  type ReactNode,
  type RefObject,
  useMemo,
  useRef,
  useState,
} from 'react'
import { getDeepActiveElement, isFocusInside, isTextEntryElement, useKeyboardShortcuts } from '../keyboard'
import { mergeRefs } from '../react/mergeRefs'
import { useScrollFadeMarkers } from '../scroll-fade'
import styles from './ListBox.module.css'
import { ListBoxContext, nextSelectOptionIdPrefix, OptionIndexContext, optionId } from './ListBoxContext'
import { type ListRow, readList } from './listRows'
import { useActiveOption } from './useActiveOption'
import { usePiecesInSight } from './usePiecesInSight'

export interface ListBoxContainerProps extends Omit<ComponentPropsWithoutRef<'ul'>, 'onChange'> {
  readonly value?: unknown
  // biome-ignore lint/suspicious/noExplicitAny: the value of whichever option was chosen.
  readonly onChange?: (value: any) => void
  /**
   * Called after an option is chosen and when Tab or Shift+Tab is pressed; the list does not hide
   * itself.
   */
  readonly onClose?: () => void
  /** Options, and what stands between them. A component around an option takes its `value`, too. */
  readonly children?: ReactNode
  /** Stays above the list, such as a search field. */
  readonly header?: ReactNode
  readonly 'data-ozm-id'?: string
}

/** A list to choose from by the arrow keys, however long it is. */
export function ListBoxContainer({
  value,
  onChange,
  onClose,
  children,
  className,
  header,
  ...attributes
}: ListBoxContainerProps) {
  // The function is passed, not called, so React runs it for the first render and the prefix then
  // stays the same.
  const [idPrefix] = useState(nextSelectOptionIdPrefix)
  // The list is read again whenever `children` is a new object, which inline JSX is with each
  // render of the owner.
  const { pieces, options } = useMemo(() => readList(children), [children])
  const wrapper = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLUListElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const scrollFade = useScrollFadeMarkers()
  // Memoized because React would detach and attach a new ref function with each render.
  const listRef = useMemo(() => mergeRefs<HTMLUListElement>(list, scrollFade), [scrollFade])
  const [activeIndex, setActive] = useActiveOption(options, value, list)
  const activePiece = pieces.findIndex((rows) => rows.some(({ index }) => index === activeIndex))
  // Without an active option `findIndex` gives -1, so the first piece is passed instead.
  const inSight = usePiecesInSight(content, pieces.length, Math.max(activePiece, 0))

  const select = useStableCallback((chosen: unknown, index: number) => {
    // Covers pointer and keys alike: a disabled option can be active but not chosen, and the list
    // stays open.
    if (options[index]?.isDisabled) return
    onChange?.(chosen)
    setActive({ index })
    onClose?.()
  })
  useListBoxKeys(wrapper, activeIndex, {
    moveTo(target) {
      // Keys may aim past the ends. With 10 options, 10 becomes 9 and -1 becomes 0, so the arrows
      // stop there and do not wrap around.
      const index = clamp(target, 0, options.length - 1)
      // The length is checked because an empty list has no index to move to. An unchanged index
      // sets nothing, so a key held at the end causes no further updates.
      if (options.length > 0 && index !== activeIndex) setActive({ index, reveal: 'smooth' })
    },
    choose() {
      // With no active option the index is -1 and finds nothing, so the key chooses nothing.
      if (options[activeIndex]) select(options[activeIndex].value, activeIndex)
    },
    leave: () => onClose?.(),
  })

  // Memoized so that options reading the context render again only when one of these values
  // changes, not with each scroll.
  const context = useMemo(
    () => ({ value, activeIndex, count: options.length, idPrefix, listId: attributes.id, select }),
    [value, activeIndex, options.length, idPrefix, attributes.id, select],
  )
  // The active piece is drawn even out of sight, since `aria-activedescendant` has to name an
  // element that exists. `attributes` come after the defaults, so a caller can replace the role or
  // `tabIndex`, but not the class of the `ul`: `className` goes to the wrapper.
  return (
    <ListBoxContext value={context}>
      <div ref={wrapper} className={classNames(styles.options, className)}>
        {header}
        <ul
          ref={listRef}
          // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: it takes the focus and tells which option is active.
          role="listbox"
          tabIndex={0}
          data-cy="listbox"
          aria-activedescendant={activeIndex < 0 ? undefined : optionId(idPrefix, activeIndex)}
          {...attributes}
          className={styles.optionsList}
        >
          <div ref={content} role="presentation">
            {pieces.map((rows, position) => (
              <Piece
                key={position}
                rows={rows}
                isDrawn={(position >= inSight.first && position <= inSight.last) || position === activePiece}
              />
            ))}
          </div>
        </ul>
      </div>
    </ListBoxContext>
  )
}
ListBoxContainer.displayName = 'designsystem/ListBox.Container'

/** A stretch of a list, or just its room while it is out of sight. */
const Piece = memo(({ rows, isDrawn }: { readonly rows: readonly ListRow[]; readonly isDrawn: boolean }) => (
  <div
    role="presentation"
    className={styles.piece}
    style={isDrawn ? undefined : ({ '--ozm_internal-rows': rows.length } as CSSProperties)}
  >
    {isDrawn &&
      rows.map(({ key, content, index }) => (
        <OptionIndexContext key={key} value={index}>
          {content}
        </OptionIndexContext>
      ))}
  </div>
))

/**
 * What the keys ask for, kept apart from how the list does it.
 */
interface KeyAnswers {
  /** Stops at the ends. */
  readonly moveTo: (index: number) => void
  readonly choose: () => void
  readonly leave: () => void
}

function useListBoxKeys(
  wrapper: RefObject<HTMLElement | null>,
  activeIndex: number,
  { moveTo, choose, leave }: KeyAnswers,
) {
  // The wrapper includes the header, so arrows and Enter work while a search field there has the
  // focus.
  const when = () => isFocusInside(wrapper)
  // Home, End and Space mean something within a text field, so they are left to it while one has
  // the focus.
  const isNotTyping = () => when() && !isTextEntryElement(getDeepActiveElement())
  // The focus still goes on by itself.
  const passOn = () => {
    leave()
    return false
  }
  useKeyboardShortcuts([
    { keys: 'ArrowDown', description: 'Move the listbox active option down', when, run: () => moveTo(activeIndex + 1) },
    { keys: 'ArrowUp', description: 'Move the listbox active option up', when, run: () => moveTo(activeIndex - 1) },
    { keys: 'Home', description: 'Move to the first option of the listbox', when: isNotTyping, run: () => moveTo(0) },
    {
      keys: 'End',
      description: 'Move to the last option of the listbox',
      when: isNotTyping,
      // Cut down to the last index by `moveTo`, so the keys need not know how many options there
      // are.
      run: () => moveTo(Infinity),
    },
    { keys: 'Tab', description: 'Close the listbox when Tab moves focus out', when, run: passOn },
    { keys: 'Shift+Tab', description: 'Close the listbox when Shift+Tab moves focus out', when, run: passOn },
    { keys: 'Space', description: 'Select the listbox active option via Space', when: isNotTyping, run: choose },
    { keys: 'Enter', description: 'Select the listbox active option via Enter', when, run: choose },
  ])
}
