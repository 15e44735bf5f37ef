/*
 * Puts a horizontal and a vertical bar over the same rectangle. They share one scrolling state, so
 * moving along one axis counts as scrolling for both.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { ScrollBar } from './ScrollBar'
import { useScrollingNotice } from './useScrollingNotice'

/** Both bars of the canvas that takes `rectangle`. */
export function ScrollBars({ rectangle }: { readonly rectangle: DOMRect }) {
  const { engine } = useEngineFacade()
  const scrolling = useScrollingNotice(engine)
  return (
    <>
      <ScrollBar axis="x" rectangle={rectangle} {...scrolling} />
      <ScrollBar axis="y" rectangle={rectangle} {...scrolling} />
    </>
  )
}
