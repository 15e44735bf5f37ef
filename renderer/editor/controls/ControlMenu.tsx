import { type ReactNode, useEffect, useRef } from 'react'
import { menuItems, moveFocus, useDismissal } from 'renderer/interface'
import { useKeysOnCanvas } from '../canvas/useKeysOnCanvas'

interface Properties {
  readonly label: string
  readonly isOpen: boolean
  onClose(): void
  /** The button that opens it, which gets the focus back. */
  readonly button: ReactNode
  readonly children: ReactNode
}

/** A menu above its button at the canvas. Its keys are its own and don't reach the editor. */
export function ControlMenu({ label, isOpen, onClose, button, children }: Properties) {
  const box = useRef<HTMLDivElement>(null)
  const menu = useRef<HTMLDivElement>(null)
  useDismissal(isOpen, [box], onClose)
  useEffect(() => {
    if (isOpen) menuItems(menu.current)[0]?.focus()
  }, [isOpen])

  const takeKey = (event: KeyboardEvent) => {
    event.stopImmediatePropagation()
    if (event.key !== 'Escape') return moveFocus(event.key, menuItems(menu.current))
    onClose()
    box.current?.querySelector<HTMLElement>(':scope > [aria-haspopup]')?.focus()
    return true
  }
  useKeysOnCanvas(box, takeKey, isOpen)
  return (
    <div className="control-menu" ref={box}>
      {button}
      {isOpen && (
        <div className="control-menu-list" role="menu" aria-label={label} ref={menu}>
          {children}
        </div>
      )}
    </div>
  )
}
