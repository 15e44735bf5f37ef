import { type RefObject, useEffect } from 'react'

/**
 * Whoever goes through the pages by keyboard stays in the panel, though what they pressed is gone then, or greyed out. After a
 * press with the pointer the keys belong to the canvas.
 */
export function useKeyboardInPanel(panel: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const element = panel.current
    const stay = ({ detail, target }: MouseEvent) => {
      if (detail > 0 || !(target instanceof Element)) return
      const pager = target.closest('.wvq-pager')
      requestAnimationFrame(() => {
        if (target.isConnected && !target.matches(':disabled')) return
        const next = pager?.querySelector<HTMLElement>('button:enabled')
        const place = next?.isConnected ? next : element?.querySelector<HTMLElement>('.wvq-crumb, button.wvq-entry')
        place?.focus()
      })
    }
    element?.addEventListener('click', stay)
    return () => element?.removeEventListener('click', stay)
  }, [panel])
}
