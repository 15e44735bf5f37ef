import type { Box } from 'basics/geometry'
import { classNames, useStableCallback } from 'basics/react'
import { isSmallViewport, useEngineSelector, useMoveTo, useThemePixelToken } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEngineStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type MouseEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { isEditablePageTitle } from '../areas/isEditablePageTitle'
import { useAreaOrder } from '../areas/useEditMode'
import { PartBoundary } from '../panel'
import { useFeature } from '../permissions'
import styles from './CanvasMenu.module.css'
import { CanvasMenuContent } from './CanvasMenuContent'
import { CanvasMenuWidth } from './CanvasMenuWidth'
import { latestPressIn } from './latestPress'
import { type MenuSide, type MenuSubject, menuDistance, placeMenu, readMenuSubject } from './menuPlacement'

export interface MenuAnchor {
  /** To be called in the same frame in which the anchor has moved, so that the menu doesn't trail behind. */
  readonly onMove: (anchor: Box) => void
}

interface CanvasMenuProps {
  /** What it stands beside, within the same element. */
  readonly children: (anchor: MenuAnchor) => ReactNode
  /** The element that it must stay inside. */
  readonly boundaryElement: Element | null
}

/** What one does next with the selection, right beside it. */
export const CanvasMenu = observer(function CanvasMenu({ children, boundaryElement }: CanvasMenuProps) {
  const { engine } = useEngineFacade()
  const isEnabled = useFeature('zv.zelvan.canvas.menu')
  const { panels } = useUserInterfaceStore()
  const subject = useEngineSelector(engine, readMenuSubject)
  const isTitle = useEngineSelector(engine, (read) => isEditablePageTitle(read, read.block.findAllSelected()[0]))
  const hasNoRoom = isSmallViewport() && panels.isOneInFront
  if (!isEnabled || !subject || isTitle || hasNoRoom) return null
  return (
    <PlacedMenu subject={subject} boundaryElement={boundaryElement}>
      {children}
    </PlacedMenu>
  )
})

const noSize = { width: 0, height: 0 }

const PlacedMenu = observer(function PlacedMenu({
  subject,
  boundaryElement,
  children,
}: CanvasMenuProps & { readonly subject: MenuSubject }) {
  const t = useTranslate()
  const padding = useMenuPadding()
  const unit = useThemePixelToken('--ozm-scale-base', 4)
  const floating = useRef<HTMLDivElement>(null)
  const moveTo = useMoveTo(floating)
  const menu = useRef<HTMLDivElement>(null)
  const anchor = useRef<Box>(undefined)
  const sizes = useRef({ menu: noSize, area: noSize })
  const pointer = useRef<ReturnType<typeof latestPressIn>>(undefined)
  const [side, setSide] = useState<MenuSide>('top')
  const place = useStableCallback((moved?: Box) => {
    anchor.current = moved ?? anchor.current
    if (!anchor.current || !floating.current) return
    const placed = placeMenu(anchor.current, sizes.current.menu, {
      area: sizes.current.area,
      padding,
      spare: subject.isPage ? 0 : 34 * unit,
      distance: (on) => menuDistance(subject, on) * unit,
      pointer: pointer.current,
    })
    moveTo(Math.round(placed.x), Math.round(placed.y))
    setSide(placed.side)
  })
  /** When sizes are reported: the browser has arranged the page then. */
  const measure = useStableCallback(() => {
    const { offsetWidth = 0, offsetHeight = 0 } = floating.current ?? {}
    const { clientWidth = 0, clientHeight = 0 } = boundaryElement ?? {}
    sizes.current = {
      menu: { width: offsetWidth, height: offsetHeight },
      area: { width: clientWidth, height: clientHeight - coveredBelow(boundaryElement) },
    }
    place()
  })
  // As it comes up, and no more then: it must not flee from a hand that reaches for it.
  useLayoutEffect(() => {
    if (subject.isVisible) pointer.current = latestPressIn(boundaryElement)
  }, [subject.isVisible, boundaryElement])
  useLayoutEffect(() => place())
  useLayoutEffect(() => {
    const observer = new ResizeObserver(measure)
    for (const element of [floating.current, boundaryElement]) if (element) observer.observe(element)
    return () => observer.disconnect()
  }, [boundaryElement, measure])
  const { hash } = useAreaOrder('zv.zelvan.canvas.menu')
  const firstPressed = useRef<Element>(undefined)
  /** The first press may have brought other buttons: the second one of a double click isn't meant for them. */
  const keepFromOthers = (event: MouseEvent) => {
    const pressed = (event.target as Element).closest('button') ?? undefined
    if (event.detail < 2) firstPressed.current = pressed
    else if (pressed !== firstPressed.current) event.stopPropagation()
  }
  return (
    <>
      {/* While it can't be seen, it has no need to follow the hand. */}
      {subject.isVisible && children({ onMove: place })}
      <PartBoundary part="The menu beside the selection">
        <div ref={floating} className={styles.floating} data-subject={subject.isPage ? 'page' : 'element'}>
          {/* biome-ignore lint/a11y/useSemanticElements: the host's page decides what is a section of it */}
          <div
            ref={menu}
            className={classNames(styles.block, !subject.isVisible && styles.hidden, side === 'bottom' && styles.below)}
            role="region"
            aria-label={t('component.canvasMenu')}
            data-cy="canvas-actions"
            data-ozm-focus-region="canvasMenu"
            onClickCapture={keepFromOthers}
          >
            <CanvasMenuWidth key={hash} menu={menu}>
              <CanvasMenuContent />
            </CanvasMenuWidth>
          </div>
        </div>
      </PartBoundary>
    </>
  )
})

/** A host with controls of its own over the canvas says so as it would for a view that scrolls below them. */
const coveredBelow = (element: Element | null): number =>
  (element && Number.parseFloat(getComputedStyle(element).scrollPaddingBottom)) || 0

/** Room for what else stands over the canvas. */
function useMenuPadding() {
  const store = useUserInterfaceStore()
  const { inspectorBarPosition, inspectorBarHeight, canvasBarBottomHeight } = store
  const { showRulers } = useEngineStore()
  const unit = useThemePixelToken('--ozm-scale-base', 4)
  const rulers = useFeature('zv.zelvan.rulers') && showRulers ? 6 * unit : 0
  const isBarAbove = inspectorBarPosition === 'top'
  return {
    top: 3 * unit + (isBarAbove ? inspectorBarHeight : 0) + rulers,
    bottom: 6 * unit + Math.max(canvasBarBottomHeight, isBarAbove ? 0 : inspectorBarHeight),
    left: 6 * unit + Math.max(rulers, store.panelReachLeft),
    right: 6 * unit + store.panelReachRight,
  }
}
