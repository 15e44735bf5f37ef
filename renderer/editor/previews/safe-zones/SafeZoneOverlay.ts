/*
 * Lays a layer of safe zone pictures over the canvas and keeps each one on its page. The component
 * renders nothing itself: its effect builds the layer by hand, and the returned function takes
 * everything down again. Each look at the canvas drops the pictures of pages that are no longer
 * reported, then creates or moves the others.
 */
import type { CustomSafeZone } from 'configurations'
import type { Placement } from 'configurations/placements'
import { toDesignUnit } from 'configurations/safe-zones'
import { sceneOf } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { useEffect } from 'react'
import { followPages, layOverCanvas } from '../../canvas/following/followPages'
import { blockSize } from '../../canvas/pictures/pictureSizes'
import type { PreviewedEditor } from '../PreviewedEditor'
import { drawnZones } from './drawnZones'
import { ZonePicture } from './ZonePicture'

interface Properties {
  readonly controller: PreviewedEditor
  readonly placementsOf: (page: BlockId) => readonly Placement[]
  readonly custom?: readonly CustomSafeZone[]
  /** Holds the editor: the canvas may appear in it later. */
  readonly within: Element | null
}

/**
 * One shared list, because the effect compares by identity. A new `[]` as the default would tear
 * down and rebuild the layer at every render.
 */
const noZones: readonly CustomSafeZone[] = []

/** Shows over each page where its content is at risk. A picture only: the canvas below is worked on as without it. */
export function SafeZoneOverlay({ controller, placementsOf, custom = noZones, within }: Properties): null {
  useEffect(() => {
    if (controller.engine.element || within) return overlayZones(controller, placementsOf, custom, within)
  }, [controller, placementsOf, custom, within])
  return null
}

function overlayZones(
  controller: PreviewedEditor,
  placementsOf: Properties['placementsOf'],
  custom: readonly CustomSafeZone[],
  within: Element | null,
): () => void {
  const { engine } = controller
  const { block, scene, editor } = engine
  const layer = document.createElement('div')
  layer.className = 'brisel-safe-zones'
  layer.ariaHidden = 'true'
  // Pages without any zones are remembered too, with no picture, so their zones aren't worked out
  // again at each look.
  const pictures = new Map<BlockId, { readonly key: string; readonly picture?: ZonePicture }>()

  const pictureOf = (page: BlockId): ZonePicture | undefined => {
    const size = blockSize(block, page)
    if (!size) return undefined
    const placements = placementsOf(page).filter(({ zones }) => zones.length > 0)
    // Reads like `1080x1920:tiktok,meta-story`. A new size or another set of placements makes a
    // new picture; the custom zones are left out because a change to them runs the whole effect
    // again.
    const key = `${size.width}x${size.height}:${placements.map(({ id }) => id)}`
    const known = pictures.get(page)
    if (known?.key === key) return known.picture
    known?.picture?.element.remove()
    const dpi = block.getFloat(sceneOf(engine), 'scene/dpi')
    const unit = scene.getDesignUnit()
    const zones = drawnZones(size, placements, custom, (value, from) => toDesignUnit(value, from, unit, dpi))
    const picture = zones.areas.length > 0 ? new ZonePicture(page, size, zones) : undefined
    if (picture) layer.append(picture.element)
    pictures.set(page, { key, picture })
    return picture
  }

  const following = followPages(controller, (pages) => {
    // Page positions are counted from the canvas element, so its own offset is added to place them
    // in the layer.
    const { offsetLeft = 0, offsetTop = 0 } = engine.element ?? {}
    for (const [page, { picture }] of pictures) {
      if (pages.some((shown) => shown.page === page)) continue
      picture?.element.remove()
      pictures.delete(page)
    }
    for (const { page, x, y, width, height } of pages)
      if (width > 0 && height > 0) pictureOf(page)?.moveTo({ x: x + offsetLeft, y: y + offsetTop, width, height })
  })
  // History updates need a look as well: an edit can change which placements a page has without
  // moving it.
  const endings = [
    following.end,
    layOverCanvas(layer, controller, within, following.look),
    editor.onHistoryUpdatedWithKind(following.look),
  ]
  return () => {
    for (const end of endings) end()
  }
}
