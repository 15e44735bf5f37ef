/*
 * Shows a modal message that fades in and out, holds the keyboard focus and asks its owner to
 * close it. AnimatePresence keeps DialogLayer mounted after `show` turns false until the fade has
 * ended. In that time isOpen is already false, which switches off the Escape shortcut, the focus
 * trap and the pointer at once. Escape and outside presses only call onClose; the owner has to set
 * `show` to false.
 */
import { classNames } from 'basics/react'
import type { Options } from 'focus-trap'
import { AnimatePresence, motion, useIsPresent } from 'motion/react'
import { type ReactNode, useRef } from 'react'
import { ClickOutside } from '../click-outside'
import { FocusTrap } from '../focus-trap'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'
import { Separator } from '../layout'
import styles from './Dialog.module.css'
import { type DialogType, DialogTypeIcon } from './DialogTypeIcon'
import type { DialogProgress } from './dialogProgressProps'

export interface DialogProps {
  readonly show: boolean
  readonly children?: ReactNode
  /** Stands below the message. */
  readonly footer?: ReactNode
  /** Asked by Escape and by a press outside. */
  readonly onClose?: () => void
  /**
   * Any type but regular makes it an alertdialog and adds an icon or a progress circle.
   */
  readonly type?: DialogType
  readonly size?: 'regular' | 'large'
  /** `opaque` hides the canvas behind. */
  readonly backdrop?: 'transparent' | 'opaque'
  readonly 'aria-label'?: string
  /**
   * True unless set. When it is false, Escape still calls onClose.
   */
  readonly clickOutsideToClose?: boolean
  readonly className?: string
  readonly 'data-cy'?: string
  /** Of a `loading` dialog. */
  readonly progress?: DialogProgress
}

const Footer = ({ children }: { readonly children?: ReactNode }) => (
  <footer className={styles.footer}>{children}</footer>
)

/** A message or question that the person answers before going on. */
export const Dialog = Object.assign(
  ({ show, ...dialog }: DialogProps) => <AnimatePresence>{show && <DialogLayer {...dialog} />}</AnimatePresence>,
  { Footer, displayName: 'designsystem/Dialog' },
)

/**
 * Escape must not end the trap by itself: an owner that ignores onClose would be left with an open
 * dialog that no longer holds the focus. Outside clicks are allowed through the trap because
 * ClickOutside deals with them.
 */
const focusTrapOptions: Options = { escapeDeactivates: false, allowOutsideClick: true, preventScroll: true }

/**
 * Since progress defaults to 0 here, a loading dialog without it reads 0%; the turning circle has
 * to be asked for with "indeterminate".
 */
function DialogLayer({
  children,
  footer,
  onClose,
  type = 'regular',
  size = 'regular',
  backdrop = 'transparent',
  'aria-label': label,
  clickOutsideToClose = true,
  className,
  'data-cy': dataCy,
  progress = 0,
}: Omit<DialogProps, 'show'>) {
  const isOpen = useIsPresent()
  const dialog = useRef<HTMLDivElement>(null)
  useKeyboardShortcuts(
    isOpen
      ? {
          keys: 'Escape',
          description: 'Dismiss the dialog when focus is anywhere inside it',
          // Escape pressed while the focus is elsewhere doesn't close this dialog.
          when: () => isFocusInside(dialog),
          run: () => void onClose?.(),
          isLast: true,
        }
      : null,
  )
  return (
    <ClickOutside
      onClickOutside={(press) => {
        // A press that doesn't close the dialog is stopped, so a ClickOutside further out won't
        // act on it.
        if (clickOutsideToClose && press.isOutside(dialog.current)) onClose?.()
        else press.stopPropagation()
      }}
    >
      <motion.div
        className={classNames(styles.block, backdrop === 'opaque' && styles.opaque)}
        data-cy={dataCy}
        onClick={(event) => event.stopPropagation()}
        initial={{ opacity: 0 }}
        animate={{ opacity: 1 }}
        exit={{ opacity: 0 }}
        transition={{ type: 'spring', duration: 0.3, bounce: 0 }}
        style={{ pointerEvents: isOpen ? undefined : 'none' }}
      >
        <FocusTrap active={isOpen} focusTrapOptions={focusTrapOptions}>
          {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: both roles have it. */}
          <div
            ref={dialog}
            role={type === 'regular' ? 'dialog' : 'alertdialog'}
            aria-modal="true"
            aria-label={label}
            data-size={size}
            tabIndex={-1}
            className={classNames(styles.dialog, className)}
          >
            <div className={styles.body}>
              <DialogTypeIcon type={type} progress={progress} />
              <div className={styles.content}>{children}</div>
            </div>
            {footer && (
              <>
                <Separator />
                {footer}
              </>
            )}
          </div>
        </FocusTrap>
      </motion.div>
    </ClickOutside>
  )
}
