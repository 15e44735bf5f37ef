import { classNames, movingClass, useThemePixelToken } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type PointerEvent, useLayoutEffect, useState } from 'react'
import styles from './ScrollBar.module.css'
import { scrollBarState } from './scrollBarState'

interface ScrollBarProps {
  readonly axis: 'x' | 'y'
  /** Of the canvas that it scrolls. */
  readonly rectangle: DOMRect
  readonly isScrolling: boolean
  readonly onDragStart: () => void
  readonly onDragEnd: () => void
}

/** A thin bar that shows while one scrolls, and can be dragged. */
export function ScrollBar({ axis, rectangle, isScrolling, onDragStart, onDragEnd }: ScrollBarProps) {
  const { _camera: camera } = useEngineFacade().engine
  const isHorizontal = axis === 'x'
  const length = isHorizontal ? rectangle.width : rectangle.height
  const margin = useThemePixelToken('--ozm-scale-base', 4)
  const [view, setView] = useState(() => [camera.scrollPercentage.value()[axis], camera.sceneSize.value()[axis]])
  const [isHovered, setHovered] = useState(false)
  const [dragged, setDragged] = useState<number | null>(null)
  useLayoutEffect(() => {
    const read = () => setView([camera.scrollPercentage.value()[axis], camera.sceneSize.value()[axis]])
    const endings = [camera.scrollPercentage.subscribe(read), camera.sceneSize.subscribe(read)]
    return () => {
      for (const end of endings) end()
    }
  }, [camera, axis])

  const [percentage, sceneSize] = view
  const track = length - 2 * margin
  const { show, disabled, offset, size, scrollCoefficient } = scrollBarState(
    percentage,
    sceneSize,
    length,
    track,
    isScrolling || isHovered,
  )
  const scrollBy = (pixels: number) =>
    camera.scroll(isHorizontal ? { x: pixels * scrollCoefficient, y: 0 } : { x: 0, y: pixels * scrollCoefficient })
  const pointer = ({ clientX, clientY }: PointerEvent) => (isHorizontal ? clientX : clientY)
  const start = isHorizontal ? rectangle.left : rectangle.top

  /** The handle's near edge comes to the pointer. */
  const jump = (event: PointerEvent<HTMLElement>) => {
    if (event.target !== event.currentTarget) return
    const distance = pointer(event) - start - offset
    scrollBy(distance > 0 ? distance - size : distance)
  }
  const drag = (event: PointerEvent<HTMLElement>) => {
    if (dragged === null) return
    const at = pointer(event)
    if (at < start) scrollBy(-offset)
    else if (at > start + length) scrollBy(offset)
    else scrollBy(at - dragged)
    setDragged(at)
  }
  const end = () => {
    if (dragged === null) return
    setDragged(null)
    onDragEnd()
  }
  const [side, extent] = isHorizontal ? (['left', 'width'] as const) : (['top', 'height'] as const)
  return (
    <div
      aria-hidden="true"
      data-cy={isHorizontal ? 'scrollBarX' : 'scrollBarY'}
      className={classNames(
        styles.block,
        isHorizontal ? styles.horizontal : styles.vertical,
        disabled && styles.isDisabled,
        show && styles.show,
      )}
      style={{ [side]: 0, [extent]: length }}
      onPointerEnter={() => setHovered(true)}
      onPointerLeave={() => setHovered(false)}
      onPointerDown={jump}
    >
      <div
        className={classNames(styles.handle, movingClass, dragged !== null && styles.isDragging)}
        style={{ [extent]: size, transform: `translate${axis.toUpperCase()}(${offset}px)` }}
        onPointerDown={(event) => {
          if (event.button !== 0) return
          event.currentTarget.setPointerCapture(event.pointerId)
          setDragged(pointer(event))
          onDragStart()
        }}
        onPointerMove={drag}
        onPointerUp={end}
        onPointerCancel={end}
        onLostPointerCapture={end}
      />
    </div>
  )
}
