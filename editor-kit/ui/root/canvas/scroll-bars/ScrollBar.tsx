/*
 * Draws one scroll bar for one axis and keeps its handle in step with the camera. A render decides
 * visibility and size, while the handle's place is written straight to the element whenever the
 * scroll percentage changes. Dragging and pressing are left to `useScrollByHand`, which asks for
 * the same state through `stateNow`.
 */
import { classNames, useStableCallback } from 'basics/react'
import { useEngineSelector, useMoveTo, useThemePixelToken } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useLayoutEffect, useMemo, useRef, useState } from 'react'
import styles from './ScrollBar.module.css'
import { scrollBarState } from './scrollBarState'
import { type DragListeners, useScrollByHand } from './useScrollByHand'

interface ScrollBarProps extends DragListeners {
  readonly axis: 'x' | 'y'
  /** Of the canvas that it scrolls. */
  readonly rectangle: DOMRect
  readonly isScrolling: boolean
}

/** A thin bar that shows while one scrolls, and can be dragged. */
export function ScrollBar({ axis, rectangle, isScrolling, ...listeners }: ScrollBarProps) {
  const { engine } = useEngineFacade()
  const { _camera: camera } = engine
  const isHorizontal = axis === 'x'
  const length = isHorizontal ? rectangle.width : rectangle.height
  // Left free at both ends of the track: with a margin of 4, a bar 400 pixels long has a track of
  // 392.
  const margin = useThemePixelToken('--ozm-scale-base', 4)
  const [isHovered, setHovered] = useState(false)
  const readSceneSize = useMemo(
    () => engine.reactor.decorateFunction(() => camera.sceneSize.value()[axis]),
    [engine, camera, axis],
  )
  const sceneSize = useEngineSelector(engine, () => readSceneSize())
  // Takes the scroll percentage at the moment of the call, but the scene size of the last render.
  // Rendering, placing and dragging all use it, so they share one geometry.
  const stateNow = () =>
    scrollBarState(
      camera.scrollPercentage.value()[axis],
      sceneSize,
      length,
      length - 2 * margin,
      isScrolling || isHovered,
    )
  const { show, disabled, size } = stateNow()

  // The handle moves with the picture, without a render. Its size follows the scene's at the interface's pace.
  const handle = useRef<HTMLDivElement>(null)
  const moveTo = useMoveTo(handle)
  const place = useStableCallback(() => {
    const { offset } = stateNow()
    moveTo(isHorizontal ? offset : 0, isHorizontal ? 0 : offset)
  })
  // Without a dependency list this runs after every render, so a changed size or length places the
  // handle anew before the browser paints.
  useLayoutEffect(place)
  useLayoutEffect(() => camera.scrollPercentage.subscribe(place), [camera, place])

  const hand = useScrollByHand(axis, rectangle, stateNow, listeners)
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
      onPointerDown={hand.jump}
    >
      <div
        {...hand.handle}
        ref={handle}
        className={classNames(styles.handle, hand.isDragging && styles.isDragging)}
        style={{ [extent]: size }}
      />
    </div>
  )
}
