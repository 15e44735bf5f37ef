/*
 * Builds what stands inside a panel's frame: the header with its button, the title, the tabs, the
 * content and the footer. The parts get the panel's id, position and state from `PanelContext`, so
 * they have to be drawn below its provider to act on the right panel. Button and Escape share one
 * way to close, which ends in the context's `setIsOpen`. The content also waits for the first
 * picture of the design and stands in a boundary of its own, apart from header and footer.
 */
import { classNames } from 'basics/react'
import {
  Button,
  getDeepActiveElement,
  isSmallViewport,
  ThemeContext,
  Tooltip,
  useKeyboardShortcuts,
  useScrollFadeMarkers,
} from 'editor-kit/ui/design-system'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useContext, useRef } from 'react'
import { EditorHeading } from '../editor-config'
import { useFirstPicture } from '../loading-view'
import styles from './Panel.module.css'
import { PanelBoundary } from './PanelBoundary'
import { PanelContext, type PanelContextValue, panelTitleId } from './PanelContext'
import { useContentKey } from './useContentKey'

type Content = ReactNode | ((state: Pick<PanelContextValue, 'animationComplete' | 'isOpen' | 'setIsOpen'>) => ReactNode)

function useContent(children: Content): ReactNode {
  const { animationComplete, isOpen, setIsOpen } = useContext(PanelContext)
  if (typeof children === 'function') return children({ animationComplete, isOpen, setIsOpen })
  // Plain nodes are held back while the context's flag is false. A function is called either way
  // and decides by the flag what to draw.
  return animationComplete ? children : null
}

const useModern = () => useContext(ThemeContext).scale === 'modern' && styles.modern

export interface PanelHeaderProps {
  /** Stands in the header's place, which is then only read aloud. */
  readonly overlay?: ReactNode
  readonly action?: ReactNode
  readonly children?: Content
}

/** Its button stands on the side of the canvas. Escape does the same in a small editor, where the panel takes the place of that. */
export const PanelHeader = observer(function PanelHeader({ overlay, action, children }: PanelHeaderProps) {
  const { id, panelPosition, context, closable, onClose, setIsOpen } = useContext(PanelContext)
  const modern = useModern()
  const content = useContent(children)
  const header = useRef<HTMLElement>(null)
  const isSmall = isSmallViewport()
  const closesByEscape = useUserInterfaceStore().isCanvasBehindPanel || isSmall
  // The owner is told first, so `onClose` runs before this sets the panel to closed in the store.
  const close = () => {
    onClose?.()
    setIsOpen(false)
  }
  useKeyboardShortcuts({
    keys: 'Escape',
    isLast: true,
    // The parent of the header's section stands for the whole panel, so the header must be a
    // direct child of the element that holds the other parts. With the focus elsewhere, Escape
    // isn't taken here.
    when: () => closable && closesByEscape && !!header.current?.parentElement?.contains(getDeepActiveElement()),
    run: close,
  })
  // A panel on the right has the canvas to its left, so its button goes left. A back button stands
  // left in any position; a close button on a left or bottom panel stands right, after `action`.
  const isLeft = context === 'back' || panelPosition === 'right'
  const CloseOrBack = context === 'back' ? PanelBackButton : PanelCloseButton
  // Without `closable` this is `false`, and the right side is then drawn only for an `action`.
  const button = closable && <CloseOrBack panelId={id} onClick={close} closesByEscape={closesByEscape} />
  return (
    <>
      {overlay && <section className={styles.header}>{overlay}</section>}
      <section ref={header} className={classNames(styles.header, !!overlay && styles.hidden, modern)}>
        {isLeft && button && <div className={styles.headerLeft}>{button}</div>}
        {content}
        {(action || (!isLeft && button)) && (
          <div className={styles.headerRight}>
            {action}
            {!isLeft && button}
          </div>
        )}
      </section>
    </>
  )
})

interface HeaderButtonProps {
  readonly panelId: string
  readonly onClick: () => void
  /** Then the key isn't spent on the button's tooltip. */
  readonly closesByEscape?: boolean
}

interface NamedButtonProps extends Omit<HeaderButtonProps, 'panelId'> {
  readonly name: string
  readonly label: string
  readonly icon: string
}

const HeaderButton = ({ name, label, icon, onClick, closesByEscape }: NamedButtonProps) => (
  <Tooltip label={label} sharesEscape={closesByEscape}>
    <Button aria-label={label} name={name} data-cy={name} variant="regular" icon={icon} onClick={onClick} />
  </Tooltip>
)

export function PanelCloseButton({ panelId, ...button }: HeaderButtonProps) {
  const label = useTranslate()('common.close')
  // The frame puts a panel at the bottom of a small viewport, hence an arrow that points down.
  const icon = isSmallViewport() ? '@zelvan/ChevronDown' : '@zelvan/Cross'
  return <HeaderButton {...button} name={`panel.close.${panelId}`} label={label} icon={icon} />
}

export function PanelBackButton({ panelId, ...button }: HeaderButtonProps) {
  const label = useTranslate()('common.back')
  return <HeaderButton {...button} name={`panel.back.${panelId}`} label={label} icon="@zelvan/ChevronLeft" />
}

export function PanelTitle({ action, children }: { readonly action?: ReactNode; readonly children?: ReactNode }) {
  // The frame's `aria-labelledby` refers to the id made from this one. A panel without a title is
  // named by the frame's `aria-label` instead.
  const { id } = useContext(PanelContext)
  const modern = useModern()
  return (
    <>
      <EditorHeading
        level={1}
        className={classNames(styles.heading, modern)}
        id={panelTitleId(id)}
        data-cy="panel-title"
      >
        {children}
      </EditorHeading>
      <div className={styles.headerCenter}>{action}</div>
    </>
  )
}

export function PanelTabbar({ children }: { readonly children?: ReactNode }) {
  const { animationComplete } = useContext(PanelContext)
  return animationComplete && <div className={styles.tabbar}>{children}</div>
}

interface PanelContentProps {
  readonly children?: Content
  /** What the content is about. What has been done in it doesn't stay for another one. */
  readonly subject?: unknown
}

export function PanelContent({ children, subject }: PanelContentProps) {
  const { id } = useContext(PanelContext)
  // The key goes on the boundary below. If block A's content was touched, a change to block B
  // raises the key from 0 to 1 and mounts everything inside anew; untouched, it stays 0 and the
  // content only renders again. `touch` is called in the capture phase, so a handler inside that
  // stops the event doesn't hide it.
  const { key, touch } = useContentKey(subject)
  const fades = useScrollFadeMarkers('block')
  // A function given as `children` runs here, in the render of this component and even before the
  // first picture. The components it returns are mounted later, inside the boundary.
  const content = useContent(children)
  const hasPicture = useFirstPicture()
  return (
    <div className={styles.panelContent} ref={fades} onPointerDownCapture={touch} onFocusCapture={touch}>
      {hasPicture && (
        <PanelBoundary key={key} panelId={id}>
          {content}
        </PanelBoundary>
      )}
    </div>
  )
}

export function PanelFooter({ children }: { readonly children?: ReactNode }) {
  const { animationComplete } = useContext(PanelContext)
  return animationComplete && <div className={styles.footer}>{children}</div>
}
