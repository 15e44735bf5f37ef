import { classNames } from 'basics/react'
import type { EventSource } from 'editor-kit/engine'
import { AnimatePresence, motion, type Variants } from 'motion/react'
import {
  Children,
  createContext,
  type FocusEvent,
  isValidElement,
  type ReactNode,
  useContext,
  useEffect,
  useState,
} from 'react'
import { Button } from '../button'
import { SegmentedGroup } from '../groups'
import { containsDeeply } from '../keyboard'
import { CircularProgress } from '../progress'
import { Tooltip } from '../tooltip'
import { DismissCountdown } from './DismissCountdown'
import type { DismissTimer } from './DismissTimer'
import styles from './Notification.module.css'
import { useDismissTimer } from './useDismissTimer'

interface Command {
  readonly label: string
  readonly onClick: () => void
}

interface DismissalChoice extends Command {
  readonly description: string
  readonly isActive: boolean
}

export interface NotificationItemProps {
  readonly children?: ReactNode
  readonly name: string
  readonly 'data-cy'?: string
  readonly type?: 'info' | 'success' | 'warning' | 'error'
  readonly loading?: boolean
  /** Called by the close button. */
  readonly onClick?: () => void
  readonly ariaLabelCloseButton: string
  /** Milliseconds until `timeoutAction`; without them the notice stays. */
  readonly timeoutDelay?: number
  readonly timeoutAction?: () => void
  /** A notice that is told again stays as it is, has all its time before it, and is read out again. */
  readonly retold?: EventSource
  readonly action?: Command
  /** Opens the choice of how long notices stay. */
  readonly dismissalOpener?: Command
  readonly dismissalChoices?: readonly DismissalChoice[]
}

/** Milliseconds. */
const pauseBeforeReading = 500

const poses: Variants = { initial: { opacity: 0, x: '-30%' }, enter: { opacity: 1, x: 0 }, exit: { opacity: 0 } }

/** Changes with the notices in the column. Only then do they move, and have to be measured. */
const ColumnContext = createContext('')

/** The column of notices, which a screen reader reads out as they come. */
function Container({ children }: { readonly children?: ReactNode }) {
  const [timesLeft, setTimesLeft] = useState(0)
  const present = Children.map(children, (child) => (isValidElement(child) ? child.key : undefined))
  return (
    <div role="status" aria-live="polite" className={styles.notificationContainer}>
      <ColumnContext value={[timesLeft, present].join()}>
        <AnimatePresence onExitComplete={() => setTimesLeft((times) => times + 1)}>{children}</AnimatePresence>
      </ColumnContext>
    </div>
  )
}

/** A notice that goes by itself after a while, but not while the person attends to it. */
function Item(props: NotificationItemProps) {
  const { children, name, type = 'info', loading = false, timeoutDelay, retold, action, dismissalChoices } = props
  const timesRead = useTimesRead(retold, children)
  const timer = useDismissTimer(props.timeoutAction, timeoutDelay, retold)
  const [isHeld, attention] = useAttention(timer)

  return (
    <motion.div
      layout
      layoutDependency={useContext(ColumnContext)}
      variants={poses}
      initial="initial"
      animate="enter"
      exit="exit"
      transition={{ duration: 0.3, ease: [0.2, 0, 0, 1] }}
      data-cy={props['data-cy'] ?? name}
      className={classNames(styles.block, styles[type], isHeld && styles.timerHeld)}
      {...attention}
    >
      <div className={styles.wrapper}>
        <div className={styles.content}>
          {loading && <CircularProgress strokeWidth={2} className={classNames(styles.icon, styles.spinner)} />}
          <span key={timesRead}>{children}</span>
        </div>
        <Controls {...props} />
      </div>
      {action && (
        <Button name="notificationItemAction" className={styles.actionButton} onClick={action.onClick}>
          {action.label}
        </Button>
      )}
      {dismissalChoices && <DismissalChoices choices={dismissalChoices} />}
    </motion.div>
  )
}
Item.displayName = 'designsystem/Notification.Item'

/** Holds the time of a notice while the person points at it or is in it by the keyboard. */
function useAttention({ pause, resume }: Pick<DismissTimer, 'pause' | 'resume'>) {
  const [isHovered, setHovered] = useState(false)
  const [isFocused, setFocused] = useState(false)
  const isHeld = isHovered || isFocused
  useEffect(() => (isHeld ? pause() : resume()), [isHeld, pause, resume])
  const attributes = {
    onMouseEnter: () => setHovered(true),
    onMouseLeave: () => setHovered(false),
    onFocus({ target }: FocusEvent<HTMLElement>) {
      // A press that moves the focus doesn't mean that the person reads on.
      if (target.matches(':focus-visible')) setFocused(true)
    },
    onBlur({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) {
      if (!containsDeeply(currentTarget, relatedTarget)) setFocused(false)
    },
  }
  return [isHeld, attributes] as const
}

function Controls({ ariaLabelCloseButton, onClick, timeoutDelay, retold, dismissalOpener }: NotificationItemProps) {
  return (
    <div className={styles.controls}>
      {dismissalOpener && (
        <Tooltip label={dismissalOpener.label}>
          <Button
            variant="plain"
            name="notificationDismissalOpener"
            icon="@zelvan/Settings"
            aria-label={dismissalOpener.label}
            className={classNames(styles.dismissalToggle, styles.revealOnInterest)}
            onClick={dismissalOpener.onClick}
          />
        </Tooltip>
      )}
      <Tooltip label={ariaLabelCloseButton}>
        <Button
          variant="plain"
          name="closeNotificationItem"
          icon="@zelvan/Cross"
          aria-label={ariaLabelCloseButton}
          className={styles.dismissButton}
          onClick={onClick}
        >
          {timeoutDelay !== undefined && <DismissCountdown delay={timeoutDelay} retold={retold} />}
        </Button>
      </Tooltip>
    </div>
  )
}

const DismissalChoices = ({ choices }: { readonly choices: readonly DismissalChoice[] }) => (
  <SegmentedGroup equalWidth className={styles.dismissalChoices}>
    {choices.map(({ label, description, isActive, onClick }) => (
      <Tooltip key={label} label={description}>
        <Button
          variant="plain"
          name="notificationDismissalChoice"
          isActive={isActive}
          activeStateStyle="none"
          centered
          className={styles.dismissalChoice}
          onClick={onClick}
        >
          {label}
        </Button>
      </Tooltip>
    ))}
  </SegmentedGroup>
)

/**
 * A screen reader reads what comes anew. Of many tellings in a row it is given the last: it couldn't keep up, and the browser would
 * arrange and paint the page for each.
 */
function useTimesRead(retold: EventSource | undefined, text: ReactNode): number {
  const [times, setTimes] = useState(0)
  useEffect(() => {
    let pause: ReturnType<typeof setTimeout>
    const stopListening = retold?.(() => {
      clearTimeout(pause)
      pause = setTimeout(() => setTimes((before) => before + 1), pauseBeforeReading)
    })
    return () => {
      stopListening?.()
      clearTimeout(pause)
    }
    // Another text is read by itself.
  }, [retold, text])
  return times
}

export const Notification = { Container, Item }
