import { type RefObject, useLayoutEffect, useRef, useState } from 'react'

/** Something of an element's style as the browser computed it, read once when the element is there. */
export function useMeasuredStyle<Value>(
  read: (style: CSSStyleDeclaration, element: HTMLElement) => Value,
  initial: Value,
): [RefObject<HTMLElement | null>, Value] {
  const element = useRef<HTMLElement>(null)
  const [value, setValue] = useState(initial)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is read once.
  useLayoutEffect(() => {
    const measured = element.current
    if (measured) setValue(() => read(getComputedStyle(measured), measured))
  }, [])
  return [element, value]
}
