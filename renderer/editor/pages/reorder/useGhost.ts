/*
 * Keeps object URLs of page pictures by block id and hands out the one for the dragged page. One
 * effect drops them all after an edit and on unmount, the other orders a picture that is missing;
 * both share the map and the edit counter. Refs cause no render, so a state counter is raised when
 * a picture arrives or the map is emptied by an edit.
 */
import type { BlockId } from 'editor-kit/module'
import { useEffect, useRef, useState } from 'react'
import { exportBlockFrozen } from '../../canvas/pictures/frozenFrame'
import type { EditorController } from '../../controller/EditorController'
import { thumbnailOptions } from '../../previews/thumbnails/thumbnailOptions'

const ghostWidth = 240

/** A picture of the page that is dragged, as soon as there is one. Dragging works without. */
export function useGhost(controller: EditorController, dragged: BlockId | undefined): string | undefined {
  const pictures = useRef(new Map<BlockId, string>())
  const [, noteChange] = useState(0)
  /** Grows with every edit, after which no former picture is right. */
  const edits = useRef(0)
  useEffect(() => {
    const known = pictures.current
    const forget = () => {
      edits.current++
      for (const url of known.values()) URL.revokeObjectURL(url)
      known.clear()
    }
    const end = controller.engine.editor.onHistoryUpdatedWithKind((kind) => {
      // History updates while pictures are drawn must not count as edits, or an export could
      // discard its own result.
      if (kind === 'Activated' || controller.renderingThumbnail) return
      forget()
      noteChange((count) => count + 1)
    })
    return () => {
      end()
      forget()
    }
  }, [controller])
  useEffect(() => {
    const { engine, noteRendering } = controller
    if (dragged === undefined || pictures.current.has(dragged)) return
    const options = thumbnailOptions(engine.block, dragged, ghostWidth)
    if (!options) return
    const drawnAfter = edits.current
    const onPicture = (picture: Blob) => {
      // An export begun at edit 3 is dropped once the count is 4. A second URL for the same page
      // would replace the first, which would then never be revoked.
      if (edits.current !== drawnAfter || pictures.current.has(dragged)) return
      pictures.current.set(dragged, URL.createObjectURL(picture))
      noteChange((count) => count + 1)
    }
    exportBlockFrozen(engine, dragged, options, { during: noteRendering, onPicture }).catch(() => {})
  }, [controller, dragged])
  return dragged === undefined ? undefined : pictures.current.get(dragged)
}
