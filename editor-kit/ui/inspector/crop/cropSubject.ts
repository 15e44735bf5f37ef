import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { BlockSubject, FindSubject } from 'editor-kit/ui/frame'

export const cropPanelId = '//zv.zelvan.panel/inspector/crop'

const features = ['size', 'rotation', 'flip', 'fillMode', 'fillAlignment', 'scale', 'position']
const pictures = ['image', 'video'].map((kind) => `//zv.zelvan.ozm/fill/${kind}`)

/** The selected block, if there is a picture in it and a way to crop it. */
export const findCropped: FindSubject<BlockSubject> = ({ engine: { block: api }, isEnabled }) => {
  const [block] = api.findAllSelected()
  const isOffered = isEnabled('zv.zelvan.crop') && features.some((name) => isEnabled(`zv.zelvan.crop.${name}`))
  if (!isOffered || block === undefined || !api.supportsCrop(block) || !api.supportsFill(block)) return undefined
  const fill = api.getFill(block)
  return api.isValid(fill) && pictures.includes(api.getType(fill)) ? { block } : undefined
}

export const isCropDisabled = ({ block: api }: TrelvoEngine, block: BlockId): boolean =>
  !api.supportsFill(block) || !api.isFillEnabled(block) || !api.isAllowedByScope(block, 'layer/crop')

const rounded = (length: number) => String(Math.round(length * 10) / 10)

export const frameSizeLabel = ({ block: api }: TrelvoEngine, block: BlockId): string =>
  `${rounded(api.getFrameWidth(block))} × ${rounded(api.getFrameHeight(block))}`
