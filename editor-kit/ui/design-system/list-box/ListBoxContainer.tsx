import { dequal } from 'dequal'
import { useReducedMotion } from 'motion/react'
import {
  type ComponentPropsWithoutRef,
  type CSSProperties,
  memo,
  type ReactNode,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { getDeepActiveElement, isFocusInside, isTextEntryElement, useKeyboardShortcuts } from '../keyboard'
import { classNames } from '../react/classNames'
import { mergeRefs } from '../react/mergeRefs'
import { useStableCallback } from '../react/useStableCallback'
import { useScrollFadeMarkers } from '../scroll-fade'
import styles from './ListBox.module.css'
import { ListBoxContext, nextSelectOptionIdPrefix, OptionIndexContext, optionId } from './ListBoxContext'
import { type ListOption, type ListRow, readList } from './listRows'
import { usePiecesInSight } from './usePiecesInSight'

export interface ListBoxContainerProps extends Omit<ComponentPropsWithoutRef<'ul'>, 'onChange'> {
  readonly value?: unknown
  // biome-ignore lint/suspicious/noExplicitAny: the value of whichever option was chosen.
  readonly onChange?: (value: any) => void
  readonly onClose?: () => void
  /** Options, and what stands between them. A component around an option takes its `value`, too. */
  readonly children?: ReactNode
  /** Stays above the list, such as a search field. */
  readonly header?: ReactNode
  readonly 'data-ozm-id'?: string
}

interface Active {
  readonly index: number
  /** How the list scrolls to it; not at all for an option that was pressed. */
  readonly reveal?: ScrollBehavior
}

function findValue(options: readonly ListOption[], value: unknown): number {
  const same = options.findIndex((option) => option.value === value)
  return same >= 0 || typeof value !== 'object' ? same : options.findIndex((option) => dequal(option.value, value))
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
  const [idPrefix] = useState(nextSelectOptionIdPrefix)
  const { pieces, options } = useMemo(() => readList(children), [children])
  const count = options.length
  const [active, setActive] = useState<Active>(() => ({ index: findValue(options, value), reveal: 'instant' }))
  const [followed, setFollowed] = useState({ value, count })
  if (followed.count !== count || !dequal(followed.value, value)) {
    setFollowed({ value, count })
    const index = findValue(options, value)
    if (index !== active.index) setActive({ index, reveal: 'instant' })
  }

  const wrapper = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLUListElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const scrollFade = useScrollFadeMarkers()
  const listRef = useMemo(() => mergeRefs<HTMLUListElement>(list, scrollFade), [scrollFade])
  const isStill = useReducedMotion()
  const activePiece = pieces.findIndex((rows) => rows.some(({ index }) => index === active.index))
  const inSight = usePiecesInSight(content, pieces.length, Math.max(activePiece, 0))

  useLayoutEffect(() => {
    const scroller = list.current
    if (!scroller || !active.reveal) return
    const option = scroller.querySelector<HTMLElement>('[data-active="true"]')
    // Without one, as after a search, what comes first is what one wants to see.
    const top = option ? option.offsetTop - scroller.clientHeight / 2 + option.offsetHeight : 0
    scroller.scrollTo({ top, behavior: isStill ? 'instant' : active.reveal })
  }, [active])

  const select = useStableCallback((chosen: unknown, index: number) => {
    if (options[index]?.isDisabled) return
    onChange?.(chosen)
    setActive({ index })
    onClose?.()
  })
  const selectActive = () => {
    if (options[active.index]) select(options[active.index].value, active.index)
  }
  const move = (step: 1 | -1) => () => {
    const index = Math.max(Math.min(active.index + step, count - 1), 0)
    if (count > 0 && index !== active.index) setActive({ index, reveal: 'smooth' })
  }
  const leave = () => {
    onClose?.()
    return false
  }
  const when = () => isFocusInside(wrapper)
  useKeyboardShortcuts([
    { keys: 'ArrowDown', description: 'Move the listbox active option down', when, run: move(1) },
    { keys: 'ArrowUp', description: 'Move the listbox active option up', when, run: move(-1) },
    { keys: 'Tab', description: 'Close the listbox when Tab moves focus out', when, run: leave },
    { keys: 'Shift+Tab', description: 'Close the listbox when Shift+Tab moves focus out', when, run: leave },
    {
      keys: 'Space',
      description: 'Select the listbox active option via Space',
      when: () => when() && !isTextEntryElement(getDeepActiveElement()),
      run: selectActive,
    },
    { keys: 'Enter', description: 'Select the listbox active option via Enter', when, run: selectActive },
  ])

  const context = useMemo(
    () => ({ value, activeIndex: active.index, count, idPrefix, listId: attributes.id, select }),
    [value, active.index, count, idPrefix, attributes.id, select],
  )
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
          aria-activedescendant={active.index < 0 ? undefined : optionId(idPrefix, active.index)}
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
