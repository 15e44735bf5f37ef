import { createContext, type PointerEvent, useCallback, useContext, useEffect, useRef } from 'react'
import { clampPanelWidth, type PanelWidthSetting } from 'renderer/interface'
import './panel-resizer.css'

/** A panel's width as the person set it, nothing for the usual one, and how to change it. */
type PanelWidth = readonly [number | undefined, (width: number | undefined) => void]

interface PanelWidths {
  readonly sidebar: PanelWidth
  readonly chat: PanelWidth
}

const unset: PanelWidth = [undefined, () => {}]

export const PanelWidthsContext = createContext<PanelWidths>({ sidebar: unset, chat: unset })

/** The widths that the window's root hands to its styles. */
export const usePanelWidths = (): PanelWidths => useContext(PanelWidthsContext)

const usualWidth = 350
const keyStep = 16
const resizingClass = 'is-resizing-panel'

interface Properties {
  readonly panel: PanelWidthSetting
  readonly label: string
  readonly width: number | undefined
  readonly onChange: (width: number | undefined) => void
}

/** The edge by which a panel is made wider or narrower. Stands within the panel. */
export function PanelResizer({ panel, label, width = usualWidth, onChange }: Properties) {
  const drag = useRef<{ readonly pointer: number; readonly x: number; readonly width: number } | null>(null)
  const resize = (next: number) => onChange(clampPanelWidth(panel, next, window.innerWidth))

  const press = (event: PointerEvent<HTMLElement>) => {
    if (event.button !== 0) return
    event.preventDefault()
    const { currentTarget, pointerId, clientX } = event
    drag.current = { pointer: pointerId, x: clientX, width: currentTarget.parentElement?.offsetWidth || width }
    currentTarget.setPointerCapture(pointerId)
    document.body.classList.add(resizingClass)
  }
  const move = ({ pointerId, clientX }: PointerEvent) => {
    const start = drag.current
    if (start?.pointer === pointerId) resize(start.width + clientX - start.x)
  }
  const end = useCallback(() => {
    drag.current = null
    document.body.classList.remove(resizingClass)
  }, [])
  // The panel can go away under the pointer, and its edge then hears of no release.
  useEffect(() => end, [end])

  return (
    // biome-ignore lint/a11y/useSemanticElements: a rule can't be moved
    <div
      className="panel-resizer"
      role="separator"
      tabIndex={0}
      aria-orientation="vertical"
      aria-label={label}
      aria-valuenow={width}
      aria-valuemin={panel.min}
      aria-valuemax={panel.max}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
      onLostPointerCapture={end}
      onDoubleClick={() => onChange(undefined)}
      onKeyDown={(event) => {
        if (event.key === 'Escape') return onChange(undefined)
        if (event.key !== 'ArrowLeft' && event.key !== 'ArrowRight') return
        event.preventDefault()
        resize(width + (event.key === 'ArrowRight' ? keyStep : -keyStep))
      }}
    />
  )
}
