import { dequal } from 'dequal'
import { useReducedMotion } from 'motion/react'
import { type RefObject, useLayoutEffect, useState } from 'react'
import type { ListOption } from './listRows'

interface Active {
  readonly index: number
  /** How the list scrolls to it; not at all for an option that was pressed. */
  readonly reveal?: ScrollBehavior
}

/** The option that the keys have reached. It begins at the chosen one, and goes back to it when the list or the choice changes. */
export function useActiveOption(
  options: readonly ListOption[],
  value: unknown,
  list: RefObject<HTMLElement | null>,
): readonly [number, (active: Active) => void] {
  const count = options.length
  const [active, setActive] = useState<Active>(() => ({ index: findValue(options, value), reveal: 'instant' }))
  const [followed, setFollowed] = useState({ value, count })
  if (followed.count !== count || !dequal(followed.value, value)) {
    setFollowed({ value, count })
    const index = findValue(options, value)
    if (index !== active.index) setActive({ index, reveal: 'instant' })
  }

  const isStill = useReducedMotion()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list scrolls when another option becomes active, and for nothing else.
  useLayoutEffect(() => {
    const scroller = list.current
    if (!scroller || !active.reveal) return
    const option = scroller.querySelector<HTMLElement>('[data-active="true"]')
    // Without one, as after a search, what comes first is what one wants to see.
    const top = option ? option.offsetTop - scroller.clientHeight / 2 + option.offsetHeight : 0
    scroller.scrollTo({ top, behavior: isStill ? 'instant' : active.reveal })
  }, [active])
  return [active.index, setActive]
}

function findValue(options: readonly ListOption[], value: unknown): number {
  const same = options.findIndex((option) => option.value === value)
  return same >= 0 || typeof value !== 'object' ? same : options.findIndex((option) => dequal(option.value, value))
}
