/*
 * Draws a list whose rows each hold a main button and, when there is content, a second button that
 * opens it below the row. Neither the list nor a card keeps state: the owner passes in which card
 * is active and which is open, and hears of clicks through the callbacks. The smaller parts only
 * add a class to a span, and hang on the list component so that one import brings them all.
 */
import { classNames } from 'basics/react'
import { AnimatePresence, motion } from 'motion/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { Icon } from '../icon'
import { expandMotion } from '../motion/expandMotion'
import { Tooltip } from '../tooltip'
import styles from './TextCardList.module.css'

/** A list of rows of text to choose from, some of which open to show more. */
export function TextCardList({ className, ...attributes }: ComponentPropsWithRef<'ul'>) {
  // The attributes are spread first, so the caller's class name is joined to the list's own
  // instead of replacing it.
  return <ul {...attributes} className={classNames(styles.block, className)} />
}
TextCardList.displayName = 'designsystem/TextCardList'
// This works above the declaration of TextCard because function declarations are hoisted; as a
// const arrow function it would throw here.
TextCardList.Card = TextCard
TextCardList.Leading = ({ className, ...attributes }: ComponentPropsWithRef<'span'>) => (
  <span {...attributes} className={classNames(styles.leading, className)} />
)
TextCardList.Label = ({ className, ...attributes }: ComponentPropsWithRef<'span'>) => (
  <span {...attributes} className={classNames(styles.label, className)} />
)
TextCardList.Trailing = ({ className, ...attributes }: ComponentPropsWithRef<'span'>) => (
  <span {...attributes} className={classNames(styles.trailing, className)} />
)

export interface TextCardProps {
  /**
   * Names the parts of the card as well: "font" gives the buttons "font" and "font.toggle" and the
   * element "font.content", which aria-controls points to, so it has to be unique on the page.
   */
  readonly id: string
  readonly children?: ReactNode
  /** The chosen one. */
  readonly isActive?: boolean
  readonly isDisabled?: boolean
  /** What opens below the row. */
  readonly content?: ReactNode
  /**
   * Counts only together with content; without it there is no toggle and no data-state.
   */
  readonly isOpen?: boolean
  readonly onSelect?: () => void
  /**
   * Gets the card's id, so that one handler can serve a whole list; nothing opens until the owner
   * passes a new isOpen.
   */
  readonly onToggleOpen?: (id: string) => void
  readonly ariaLabel?: string
  readonly toggleAriaLabel?: string
  readonly className?: string
}

function TextCard({
  id,
  children,
  isActive = false,
  isDisabled = false,
  content,
  isOpen = false,
  onSelect,
  onToggleOpen,
  ariaLabel,
  toggleAriaLabel,
  className,
}: TextCardProps) {
  // AnimatePresence stays mounted around the condition, since it has to outlive the content to
  // play its exit. With initial={false}, a card that is open from the start appears without the
  // opening motion.
  return (
    <li className={styles.cardWrapper}>
      <div className={styles.row} data-state={content ? (isOpen ? 'open' : 'closed') : undefined}>
        <button
          type="button"
          name={id}
          data-cy={id}
          aria-label={ariaLabel}
          aria-pressed={isActive}
          disabled={isDisabled}
          className={classNames(styles.main, className)}
          onClick={onSelect}
        >
          {children}
        </button>
        {content && (
          <Tooltip label={toggleAriaLabel}>
            <button
              type="button"
              name={`${id}.toggle`}
              data-cy={`${id}.toggle`}
              aria-label={toggleAriaLabel}
              aria-expanded={isOpen}
              aria-controls={`${id}.content`}
              disabled={isDisabled}
              className={styles.toggle}
              onClick={() => onToggleOpen?.(id)}
            >
              <Icon icon="@zelvan/ChevronRight" />
            </button>
          </Tooltip>
        )}
      </div>
      <AnimatePresence initial={false}>
        {content && isOpen && (
          <motion.div id={`${id}.content`} variants={expandMotion} initial="hide" animate="show" exit="hide">
            {content}
          </motion.div>
        )}
      </AnimatePresence>
    </li>
  )
}
TextCard.displayName = 'designsystem/TextCardList.Card'
