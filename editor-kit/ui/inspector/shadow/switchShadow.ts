import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = TrelvoEngine['block']

/** What every new element has, and the size of an element that it suits. */
const initial = { x: 0, y: 4, blur: 8, suits: 100 } as const

/** Shows or hides a shadow. One that nobody has shaped yet is first made as large as the element asks for. */
export function switchShadow(api: Blocks, block: BlockId, isEnabled: boolean): void {
  if (isEnabled && isUnshaped(api, block)) {
    const scale = Math.min(api.getFrameWidth(block), api.getFrameHeight(block)) / initial.suits
    if (scale > 0) {
      api.setDropShadowOffsetY(block, initial.y * scale)
      api.setDropShadowBlurRadiusX(block, initial.blur * scale)
      api.setDropShadowBlurRadiusY(block, initial.blur * scale)
    }
  }
  api.setDropShadowEnabled(block, isEnabled)
}

const isUnshaped = (api: Blocks, block: BlockId) =>
  api.getDropShadowOffsetX(block) === initial.x &&
  api.getDropShadowOffsetY(block) === initial.y &&
  api.getDropShadowBlurRadiusX(block) === initial.blur &&
  api.getDropShadowBlurRadiusY(block) === initial.blur
