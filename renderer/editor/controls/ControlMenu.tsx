import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { menuItems, moveFocus, useDismissal } from 'renderer/interface'
import { useKeysOnCanvas } from '../canvas/hand/useKeysOnCanvas'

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
  useDismissal(isOpen, [box], onClose)
  const takeKey = (event: KeyboardEvent) => {
    event.stopImmediatePropagation()
    if (event.key !== 'Escape' && event.key !== 'Tab') return moveFocus(event.key, menuItems(box.current))
    onClose()
    return true
  }
  useKeysOnCanvas(box, takeKey, isOpen)
  return (
    <div className="control-menu" ref={box}>
      {button}
      {isOpen && <MenuList label={label}>{children}</MenuList>}
    </div>
  )
}

/** Takes the focus, and gives it to its button when it closes. */
function MenuList({ label, children }: Pick<Properties, 'label' | 'children'>) {
  const list = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const { current } = list
    menuItems(current)[0]?.focus()
    return () => {
      if (!current?.matches(':focus-within')) return
      current.parentElement?.querySelector<HTMLElement>(':scope > [aria-haspopup]')?.focus()
    }
  }, [])
  return (
    <div className="control-menu-list" role="menu" aria-label={label} ref={list}>
      {children}
    </div>
  )
}
