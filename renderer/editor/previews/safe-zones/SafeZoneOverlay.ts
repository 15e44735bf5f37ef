import type { CustomSafeZone } from 'configurations'
import type { Placement } from 'configurations/placements'
import { toDesignUnit } from 'configurations/safe-zones'
import type { BlockId } from 'editor-kit/module'
import { useEffect } from 'react'
import { observeEditorDom } from '../../canvas/observeEditorDom'
import { blockSize } from '../../canvas/pictureSizes'
import { settlingFrameLoop } from '../../canvas/settlingFrameLoop'
import type { PreviewedEditor } from '../PreviewedEditor'
import { drawnZones } from './drawnZones'
import { ZonePicture } from './ZonePicture'

interface Properties {
  readonly c: PreviewedEditor
  readonly placementsOf: (page: BlockId) => readonly Placement[]
  readonly custom?: readonly CustomSafeZone[]
  /** Holds the editor: the canvas may appear in it later. */
  readonly within: Element | null
}

const noZones: readonly CustomSafeZone[] = []

/** Shows over each page where its content is at risk. A picture only: the canvas below is worked on as without it. */
export function SafeZoneOverlay({ c, placementsOf, custom = noZones, within }: Properties): null {
  useEffect(() => {
    if (c.engine.element || within) return overlayZones(c, placementsOf, custom, within)
  }, [c, placementsOf, custom, within])
  return null
}

function overlayZones(
  c: PreviewedEditor,
  placementsOf: Properties['placementsOf'],
  custom: readonly CustomSafeZone[],
  within: Element | null,
): () => void {
  const { engine } = c
  const { block, scene, editor, event } = engine
  const layer = document.createElement('div')
  layer.className = 'brisel-safe-zones'
  layer.ariaHidden = 'true'
  layer.style.cssText = 'position:absolute;inset:0;overflow:hidden;pointer-events:none'
  const pictures = new Map<BlockId, { readonly key: string; readonly picture?: ZonePicture }>()

  const pictureOf = (page: BlockId): ZonePicture | undefined => {
    const size = blockSize(block, page)
    if (!size) return undefined
    const placements = placementsOf(page).filter(({ zones }) => zones.length > 0)
    const key = `${size.width}x${size.height}:${placements.map(({ id }) => id)}`
    const known = pictures.get(page)
    if (known?.key === key) return known.picture
    known?.picture?.element.remove()
    const dpi = block.getFloat(scene.get()!, 'scene/dpi')
    const unit = scene.getDesignUnit()
    const zones = drawnZones(size, placements, custom, (value, from) => toDesignUnit(value, from, unit, dpi))
    const picture = zones.areas.length > 0 ? new ZonePicture(page, size, zones) : undefined
    if (picture) layer.append(picture.element)
    pictures.set(page, { key, picture })
    return picture
  }

  const loop = settlingFrameLoop(() => {
    const { element } = engine
    if (!element?.parentElement || scene.get() === null) return undefined
    // Another value each time: where the pages are is looked up as soon as their pictures are drawn.
    if (c.renderingThumbnail) return {}
    const shown = c.pages().filter((page) => block.isValid(page) && block.isVisible(page))
    for (const [page, { picture }] of pictures) {
      if (shown.includes(page)) continue
      picture?.element.remove()
      pictures.delete(page)
    }
    const places = shown.map((page) => {
      const picture = pictureOf(page)
      if (!picture) return ''
      const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([page])
      const place = { x: x + element.offsetLeft, y: y + element.offsetTop, width, height }
      if (width > 0 && height > 0) picture.moveTo(place)
      return Object.values(place).join()
    })
    return places.join(';')
  })

  const sizes = new ResizeObserver(loop.schedule)
  const attach = () => {
    const { element } = engine
    const parent = element?.parentElement
    if (!parent) return layer.remove()
    if (layer.parentElement === parent) return
    element.after(layer)
    sizes.disconnect()
    sizes.observe(element)
    const uiLayer = parent.querySelector('[class*="Canvas-module__uiElements"]')
    if (uiLayer) sizes.observe(uiLayer)
    loop.schedule()
  }
  attach()
  const endings = [
    observeEditorDom(() => engine.element, within, attach),
    event.subscribe([], (events) => {
      if (events.some((change) => change.type !== 'Updated' || block.isValid(change.block))) loop.schedule()
    }),
    scene.onZoomLevelChanged(loop.schedule),
    scene.onActiveChanged(loop.schedule),
    editor.onHistoryUpdatedWithKind(loop.schedule),
  ]
  return () => {
    loop.dispose()
    for (const end of endings) end()
    sizes.disconnect()
    layer.remove()
  }
}
