import { type RefObject, useEffect, useState } from 'react'

/** The types of what is being dragged over an element; none while nothing is. Files may be dropped anywhere on it. */
export function useDraggedTypes(target: Element | RefObject<Element | null> | null): readonly string[] {
  const [types, setTypes] = useState<readonly string[]>([])
  useEffect(() => {
    const element = target && 'current' in target ? target.current : target
    if (!element) return
    // Entering a child comes before leaving its parent.
    let entered = 0
    const forget = () => {
      entered = 0
      setTypes([])
    }
    const listeners: Record<string, (event: DragEvent) => void> = {
      dragenter({ dataTransfer }) {
        entered++
        setTypes([...(dataTransfer?.types ?? [])])
      },
      dragleave() {
        if (--entered <= 0) forget()
      },
      dragover(event) {
        if (event.dataTransfer?.types.includes('Files')) event.preventDefault()
      },
      drop(event) {
        event.preventDefault()
        forget()
      },
    }
    const added = Object.entries(listeners) as [string, EventListener][]
    for (const [name, listener] of added) element.addEventListener(name, listener)
    return () => {
      for (const [name, listener] of added) element.removeEventListener(name, listener)
    }
  }, [target])
  return types
}
