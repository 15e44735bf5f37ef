import type { BlockId } from 'editor-kit/module'
import type { EditorController } from '../controller/EditorController'
import { pageOfSelection } from '../previews/host/useSelectedPage'

/** The page that a picture or film is made of: the one with the selection while it is in sight, else the one in the middle. */
export function pageToExport(controller: EditorController): BlockId | undefined {
  const selected = pageOfSelection(controller)
  return selected !== undefined && isInSight(controller, selected) ? selected : controller.shownPage()
}

function isInSight({ engine: { block, element } }: EditorController, page: BlockId): boolean {
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([page]) as [number, number, number, number]
  const [middle, centre] = [x + width / 2, y + height / 2]
  return !!element && middle > 0 && centre > 0 && middle < element.clientWidth && centre < element.clientHeight
}
