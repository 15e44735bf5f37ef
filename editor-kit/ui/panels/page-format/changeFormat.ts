import type { BlockId, DesignUnit, ResultAsset } from 'editor-kit/module'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { type FormatTargets, findSelectedPages, type PageFormat } from './pageFormat'

interface Workplace {
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
}

/**
 * Runs a change of the pages' format and shows the targets afterwards; without them only pages that lie freely, which may cover
 * each other now, are all shown. Both are one undo step, which also brings the view back.
 */
async function changeFormat(
  { trelvo, facade }: Workplace,
  targets: FormatTargets | undefined,
  change: () => void | Promise<void>,
): Promise<void> {
  const { scene } = trelvo.engine
  const root = scene.get()
  if (root === null) return
  const isFree = scene.getLayout() === 'Free'
  const autoFit = scene.isZoomAutoFitEnabled(root)
  if (isFree && autoFit) scene.disableZoomAutoFit(root)
  await change()
  try {
    if (isFree) {
      const { paddingX: x = 0, paddingY: y = 0 } = trelvo.utils.calculateViewportPadding()
      await scene.zoomToBlock(root, { padding: { x, y } })
    } else if (targets?.isSelection) await trelvo.actions.run('zoom.toBlock', targets.pages[0], { autoFit })
    else if (targets && !autoFit) await trelvo.actions.run('zoom.toPage', { page: 'first', autoFit: false })
  } finally {
    facade.getUIEventEmitter().emit('action.page.changeFormat', { resyncCameraFromSnapshot: true })
  }
}

/** Gives the pages a format that was written. A side that is missing stays as each page has it. */
export async function applyFormat(place: Workplace, targets: FormatTargets, format: PageFormat): Promise<void> {
  const { block, editor, scene } = place.trelvo.engine
  const root = scene.get()
  if (root === null) return
  const { width, height } = format
  const { pages } = targets
  if ((width === undefined) !== (height === undefined)) {
    const locked = pages.find((page) => block.isTransformLocked(page) || !block.isAllowedByScope(page, 'layer/resize'))
    if (locked !== undefined) throw new Error(`Page ${locked} is locked and cannot be resized.`)
  }
  await changeFormat(place, targets, () => {
    block.setFloat(root, 'scene/dpi', format.dpi)
    block.setFloat(root, 'scene/pixelScaleFactor', format.pixelScale)
    // Lengths are converted by what the engine has taken in.
    editor._update()
    scene.setDesignUnit(format.unit)
    scene.setFontSizeUnit(format.fontSizeUnit)
    editor._update()
    if (width !== undefined && height !== undefined) {
      if (!targets.isSelection) writePageDimensions(place, root, width, height)
      block.resizeContentAware(pages, width, height)
    } else if (width !== undefined || height !== undefined) {
      for (const page of pages)
        block.resizeContentAware([page], width ?? block.getFrameWidth(page), height ?? block.getFrameHeight(page))
    }
  })
}

/** Gives the pages a format from the library. Pages that may not be resized are left as they are. */
export async function applyPreset(place: Workplace, targets: FormatTargets, asset: ResultAsset): Promise<void> {
  const { asset: assets, block, scene } = place.trelvo.engine
  const root = scene.get()
  const preset = asset.payload?.transformPreset
  if (root === null || preset?.type !== 'FixedSize') return
  const { width, height } = preset
  const unit = preset.designUnit as DesignUnit
  const pages = targets.isSelection
    ? targets.pages
    : targets.pages.filter((page) => block.isAllowedByScope(page, 'layer/resize'))
  await changeFormat(place, targets, async () => {
    await Promise.all(pages.map((page) => assets.applyToBlock(asset.context?.sourceId ?? '', asset, page)))
    if (!targets.isSelection) writePageDimensions(place, root, width, height)
    block.setFloat(root, 'scene/dpi', unit === 'Pixel' ? 72 : 300)
    scene.setDesignUnit(unit)
    block.setString(root, 'scene/pageFormatId', asset.id)
    block.setMetadata(root, 'fixedOrientation', String(asset.meta?.fixedOrientation ?? false))
  })
}

/** Turns the selected pages on their side. */
export async function flipOrientation(place: Workplace, width: number, height: number): Promise<void> {
  const { engine } = place.trelvo
  await changeFormat(place, undefined, () => engine.block.resizeContentAware(findSelectedPages(engine), height, width))
}

function writePageDimensions({ trelvo }: Workplace, root: BlockId, width: number, height: number): void {
  const { block } = trelvo.engine
  block.setFloat(root, 'scene/pageDimensions/width', width)
  block.setFloat(root, 'scene/pageDimensions/height', height)
}
