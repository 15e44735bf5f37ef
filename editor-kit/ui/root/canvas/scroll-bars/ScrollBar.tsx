import {
  classNames,
  useEngineSelector,
  useMoveTo,
  useStableCallback,
  useThemePixelToken,
} from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type PointerEvent, useLayoutEffect, useMemo, useRef, useState } from 'react'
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
  const { engine } = useEngineFacade()
  const { _camera: camera } = engine
  const isHorizontal = axis === 'x'
  const length = isHorizontal ? rectangle.width : rectangle.height
  const margin = useThemePixelToken('--ozm-scale-base', 4)
  const [isHovered, setHovered] = useState(false)
  const [dragged, setDragged] = useState<number | null>(null)
  const readSceneSize = useMemo(
    () => engine.reactor.decorateFunction(() => camera.sceneSize.value()[axis]),
    [engine, camera, axis],
  )
  const sceneSize = useEngineSelector(engine, () => readSceneSize())
  const stateNow = () =>
    scrollBarState(
      camera.scrollPercentage.value()[axis],
      sceneSize,
      length,
      length - 2 * margin,
      isScrolling || isHovered,
    )
  const { show, disabled, size, scrollCoefficient } = stateNow()

  // The handle moves with the picture, without a render. Its size follows the scene's at the interface's pace.
  const handle = useRef<HTMLDivElement>(null)
  const moveTo = useMoveTo(handle)
  const place = useStableCallback(() => {
    const { offset } = stateNow()
    moveTo(isHorizontal ? offset : 0, isHorizontal ? 0 : offset)
  })
  useLayoutEffect(place)
  useLayoutEffect(() => camera.scrollPercentage.subscribe(place), [camera, place])

  const scrollBy = (pixels: number) =>
    camera.scroll(isHorizontal ? { x: pixels * scrollCoefficient, y: 0 } : { x: 0, y: pixels * scrollCoefficient })
  const pointer = ({ clientX, clientY }: PointerEvent) => (isHorizontal ? clientX : clientY)
  const start = isHorizontal ? rectangle.left : rectangle.top

  /** The handle's near edge comes to the pointer. */
  const jump = (event: PointerEvent<HTMLElement>) => {
    if (event.target !== event.currentTarget) return
    const distance = pointer(event) - start - stateNow().offset
    scrollBy(distance > 0 ? distance - size : distance)
  }
  const drag = (event: PointerEvent<HTMLElement>) => {
    if (dragged === null) return
    const at = pointer(event)
    if (at < start) scrollBy(-stateNow().offset)
    else if (at > start + length) scrollBy(stateNow().offset)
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
        ref={handle}
        className={classNames(styles.handle, dragged !== null && styles.isDragging)}
        style={{ [extent]: size }}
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
