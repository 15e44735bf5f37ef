import {
  FocusTrap,
  getDeepActiveElement,
  isDocumentFocusIdle,
  isSmallViewport,
  PanelContainer,
  type PanelContainerProps,
} from 'editor-kit/ui/design-system'
import { useEditorContainer } from 'editor-kit/ui/editor-context'
import { type PanelPosition, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useCallback, useEffect, useMemo, useRef } from 'react'
import { tabbable } from 'tabbable'
import { useFocusActions } from '../focus'
import styles from './Panel.module.css'
import { PanelContext, type PanelContextValue, panelTitleId } from './PanelContext'
import { PanelContent, PanelFooter, PanelHeader, PanelTabbar, PanelTitle } from './PanelParts'
import { PanelPortal } from './PanelPortal'
import { usePanelFloating, usePanelOpen, usePanelPosition } from './usePanelState'

export interface PanelProps extends Omit<PanelContainerProps, 'children' | 'position'> {
  readonly id: string
  /** Of one group, one panel is open at a time. */
  readonly group?: string
  /** Instead of the position that is set for the panel. */
  readonly panelPosition?: PanelPosition
  readonly onClose?: () => void
  readonly closable?: boolean
  readonly restoreFocusOnClose?: boolean
  readonly context?: PanelContextValue['context']
  readonly children?:
    | ReactNode
    | ((state: Pick<PanelContextValue, 'animationComplete' | 'isOpen' | 'setIsOpen'>) => ReactNode)
}

/**
 * The frame of every panel. It shows while the store says that it is open, takes the focus when it is opened by keyboard or button,
 * and gives it back where it came from.
 */
const PanelFrame = observer(function Panel(props: PanelProps) {
  const { id, group, panelPosition, floating, onClose, closable = true, restoreFocusOnClose = true } = props
  const { context = 'close', show, children, ...surface } = props
  const { panels } = useUserInterfaceStore()
  const t = useTranslate()
  const [isOpen, setIsOpen] = usePanelOpen(id)
  const ownPosition = usePanelPosition(id)
  const isFloating = usePanelFloating(id)
  const position = isSmallViewport() ? 'bottom' : (panelPosition ?? ownPosition)
  const mayClose = panels.getPanelState(id)?.sessionOptions?.closableByUser ?? closable
  const { turn = 0, payload } = panels.getPanelState(id) ?? {}
  const root = usePanelFocus(id, isOpen, turn, payload, restoreFocusOnClose)
  const isShown = show ?? isOpen

  const value = useMemo<PanelContextValue>(
    () => ({
      id,
      animationComplete: true,
      panelPosition: position,
      context,
      closable: mayClose,
      onClose,
      restoreFocusOnClose,
      isOpen,
      setIsOpen,
    }),
    [id, position, context, mayClose, onClose, restoreFocusOnClose, isOpen, setIsOpen],
  )
  return (
    <PanelPortal id={id} group={group} panelPosition={position}>
      {isShown && (
        <PanelContainer key={turn} {...surfaceProps(surface)} position={position} floating={floating ?? isFloating}>
          {({ animationComplete }) => (
            <PanelContext value={value}>
              {/* biome-ignore lint/a11y/useSemanticElements: panels also stand inside asides of the host's page */}
              <div
                ref={root}
                className={styles.block}
                role="complementary"
                aria-labelledby={panelTitleId(id)}
                aria-label={t([`panel.${id}`, 'panel.generic'])}
                tabIndex={-1}
                data-shortcut-scope={id}
                data-ozm-focus-region="panel"
              >
                {typeof children === 'function' ? children({ animationComplete, isOpen, setIsOpen }) : children}
              </div>
            </PanelContext>
          )}
        </PanelContainer>
      )}
    </PanelPortal>
  )
})

/** What is the surface's own, without what the frame has used. */
function surfaceProps(props: Omit<PanelProps, 'children' | 'show' | 'context'>): PanelContainerProps {
  const {
    id: _id,
    group: _group,
    panelPosition: _position,
    floating: _floating,
    onClose: _onClose,
    closable: _closable,
    restoreFocusOnClose: _restore,
    ...surface
  } = props
  return surface
}

/**
 * Takes the focus from whoever opened the panel, also from one who hands something else to an open one, and gives it back when the
 * panel goes with the focus inside.
 */
function usePanelFocus(id: string, isOpen: boolean, turn: number, payload: unknown, restoreFocusOnClose: boolean) {
  const { panels } = useUserInterfaceStore()
  const { focusSelectedElementOrDocument } = useFocusActions()
  const editor = useEditorContainer()
  const root = useRef<HTMLElement | null>(null)
  const lastOpening = useRef<{ readonly turn: number; readonly payload: unknown }>(undefined)
  const restores = useRef(restoreFocusOnClose)
  restores.current = restoreFocusOnClose

  useEffect(() => {
    const { current: last } = lastOpening
    const isNew = last?.turn !== turn
    const hasOpened = isOpen && (isNew || last.payload !== payload)
    lastOpening.current = isOpen ? { turn, payload } : undefined
    const element = root.current
    if (!hasOpened || !element || !(panels.getOpenerElement(id) instanceof HTMLElement)) return
    // Whoever works in the panel goes on where they are.
    if (!isNew && element.contains(getDeepActiveElement())) return
    const first = tabbable(element)[0] ?? element
    FocusTrap.withFocusEscape(() => first.focus({ preventScroll: true }), element)
  })

  const giveBack = useCallback(() => {
    const opener = panels.getOpenerElement(id)
    panels.clearOpenerElement(id)
    // Only then is the panel gone, and the press that closed it over.
    requestAnimationFrame(() => {
      // The whole editor may have gone with it.
      if (!editor.isConnected || panels.isOpen(id) || !isDocumentFocusIdle()) return
      if (opener instanceof HTMLElement && opener.isConnected) opener.focus()
      if (isDocumentFocusIdle()) focusSelectedElementOrDocument()
    })
  }, [panels, id, editor, focusSelectedElementOrDocument])

  return useCallback(
    (element: HTMLElement | null) => {
      root.current = element
      return () => {
        root.current = null
        const hadFocus = element?.contains(getDeepActiveElement())
        // One that is still open goes with its owner, or is drawn anew.
        if (hadFocus && restores.current && !panels.isOpen(id)) giveBack()
      }
    },
    [panels, id, giveBack],
  )
}

/** The frame of every panel, and the parts that it is made of. */
export const Panel = Object.assign(PanelFrame, {
  Header: PanelHeader,
  Title: PanelTitle,
  Tabbar: PanelTabbar,
  Content: PanelContent,
  Footer: PanelFooter,
})
