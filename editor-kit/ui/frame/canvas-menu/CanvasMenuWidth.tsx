import { useContainerSize } from 'editor-kit/ui/design-system'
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

const margin = 8

/**
 * Measures the menu as it is filled. Whoever fills it with something else gives this another key. Where it has no room with its
 * labels, it goes without them, and takes another row if need be.
 */
export function CanvasMenuWidth({ menu, children }: Props) {
  const [initialWidth, setInitialWidth] = useState(0)
  useLayoutEffect(() => setInitialWidth(menu.current?.offsetWidth ?? 0), [menu])
  const { width: room } = useContainerSize()
  useLayoutEffect(() => {
    if (menu.current) menu.current.style.maxWidth = initialWidth > room ? `${room - 2 * margin}px` : ''
  }, [menu, initialWidth, room])
  const width = useMemo(() => ({ initialWidth, setInitialWidth }), [initialWidth])
  return <CanvasMenuWidthContext value={width}>{children}</CanvasMenuWidthContext>
}
