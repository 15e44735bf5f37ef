import type { Box, Point, Size } from 'basics/geometry'
import { useDrawnElement } from 'basics/react'
import { useEffect, useEffectEvent, useRef } from 'react'
import { cssUrl } from '../cssUrl'
import { useMotion } from '../motion'
import './AgentLens.css'
import { type LensRoad, restingPlace, runLensTour } from './lensTour'
import { contains, isLensFlipped, lensRadius, magnified } from './lensView'

export interface LensItem {
  /** Finds the item's tile in the row, by `data-key`. */
  readonly key: string
  readonly url?: string | null
}

interface AgentLensProps {
  readonly row: HTMLElement | null
  readonly items: readonly LensItem[]
  /** The size of each picture that has loaded, by its address. */
  readonly natural: ReadonlyMap<string, Size>
  readonly running: boolean
}

/** A magnifier that tours the tiles which the agent looks at. It moves by itself, without rendering anything anew. */
export function AgentLens({ row, items, natural, running }: AgentLensProps) {
  const lens = useDrawnElement<HTMLDivElement>()
  const glass = useDrawnElement<HTMLDivElement>()
  const leftAt = useRef<Point>(undefined)
  const shownUrl = useRef<string>(undefined)
  const motion = useMotion()

  const ready = items.flatMap(({ key, url }) => {
    const size = url ? natural.get(url) : undefined
    return url && size ? { key, url, size } : []
  })
  const visible = running && ready.length > 0

  const readyKeys = useEffectEvent(() => ready.map(({ key }) => key))
  /** Set only when it changes: an address that is written anew in each frame may be fetched as often. */
  const showPicture = (url?: string) => {
    if (url !== shownUrl.current) glass.current.style.backgroundImage = url ? cssUrl(url) : 'none'
    shownUrl.current = url
  }
  const place = useEffectEvent((row: HTMLElement, point: Point) => {
    leftAt.current = point
    lens.current.style.transform = `translate(${point.x - lensRadius}px, ${point.y - lensRadius}px)`
    lens.current.dataset.flip = String(isLensFlipped(point, row.clientWidth))
    for (const { key, url, size } of ready) {
      const tile = tileBox(row, key)
      if (!tile || !contains(tile, point)) continue
      const { x, y, width, height } = magnified(point, tile, size)
      glass.current.style.backgroundSize = `${width}px ${height}px`
      glass.current.style.backgroundPosition = `${x}px ${y}px`
      return showPicture(url)
    }
    showPicture()
  })

  useEffect(() => {
    if (!visible || !row || motion === 'unseen') return
    const road: LensRoad = {
      keys: () => readyKeys(),
      tile: (key) => tileBox(row, key),
      place: (point) => place(row, point),
    }
    if (motion === 'moving') return runLensTour(road, leftAt.current)

    const resizes = new ResizeObserver(() => {
      const point = restingPlace(road)
      if (point) place(row, point)
    })
    resizes.observe(row)
    return () => resizes.disconnect()
    // A resting lens is placed anew for a new picture; a moving one sees it on its way.
  }, [visible, ready.map(({ key, url }) => (motion === 'moving' ? key : url)).join('\n'), row, motion])

  return (
    <div className="agent-lens" data-visible={visible} aria-hidden ref={lens}>
      <div className="agent-lens-handle" />
      <div className="agent-lens-glass" ref={glass} />
      <span className="agent-lens-label">Agent</span>
    </div>
  )
}

function tileBox(row: HTMLElement, key: string): Box | undefined {
  const tile = row.querySelector<HTMLElement>(`[data-key="${CSS.escape(key)}"]`)
  return tile
    ? { x: tile.offsetLeft, y: tile.offsetTop, width: tile.offsetWidth, height: tile.offsetHeight }
    : undefined
}
