import { useEffect, useRef, useState } from 'react'

interface ShownShades {
  /** Of the family. */
  readonly id: string
  /** Asked for by a press, so that it stays until it is closed. */
  readonly kept: boolean
}

const openingTime = 150
const closingTime = 120

/** Which family's shades are shown: those one stays at for a moment, or has asked for. */
export function useShades() {
  const [shown, setShown] = useState<ShownShades | null>(null)
  const timer = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])
  const now = (next: ShownShades | null) => {
    clearTimeout(timer.current)
    setShown(next)
  }
  const later = (time: number, change: (current: ShownShades | null) => ShownShades | null) => {
    clearTimeout(timer.current)
    timer.current = window.setTimeout(() => setShown(change), time)
  }
  return {
    shown,
    enter: (id: string) => {
      if (shown?.id === id) clearTimeout(timer.current)
      else later(openingTime, () => ({ id, kept: false }))
    },
    leave: () => later(closingTime, (current) => (current?.kept ? current : null)),
    focus: (id: string) => (shown?.id === id ? clearTimeout(timer.current) : now({ id, kept: false })),
    press: (id: string) => now({ id, kept: true }),
    stay: () => clearTimeout(timer.current),
    close: () => now(null),
  }
}
