import { createContext, type ReactNode, type RefObject, useLayoutEffect, useMemo, useState } from 'react'

interface MeasuredWidth {
  /** The widest that the menu's content has been since it was filled, with all labels. */
  readonly initialWidth: number
  readonly setInitialWidth: (width: number) => void
}

export const CanvasMenuWidthContext = createContext<MeasuredWidth>({ initialWidth: 0, setInitialWidth: () => {} })

interface Props {
  readonly menu: RefObject<HTMLElement | null>
  readonly children: ReactNode
}

/** Measures the menu as it is filled. Whoever fills it with something else gives this another key. */
export function CanvasMenuWidth({ menu, children }: Props) {
  const [initialWidth, setInitialWidth] = useState(0)
  useLayoutEffect(() => setInitialWidth(menu.current?.offsetWidth ?? 0), [menu])
  const width = useMemo(() => ({ initialWidth, setInitialWidth }), [initialWidth])
  return <CanvasMenuWidthContext value={width}>{children}</CanvasMenuWidthContext>
}
