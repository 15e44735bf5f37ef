/*
 * Keeps the selected blocks as a serialized string in a closure and builds new blocks from it on
 * each paste, so a paste works even after the originals are deleted. Pasted blocks become the new
 * selection.
 */
import type { TrelvoEngine } from '../TrelvoEngine'

const pageType = '//zv.zelvan.ozm/page'
const allowedSchemes = ['buffer', 'blob', 'bundle', 'file', 'http', 'https', 'opfs', 'data']

/** Copied blocks of one engine. They stay here, out of the system's clipboard, and can be pasted again and again. */
export function createClipboard({ block, scene }: TrelvoEngine): {
  readonly copy: () => Promise<boolean>
  readonly paste: () => Promise<boolean>
} {
  let copied: string | undefined
  return {
    async copy() {
      const selected = block.findAllSelected()
      // An empty selection keeps the earlier copy, and the false result stops "cut" from deleting.
      if (selected.length === 0) return false
      copied = await block.saveToString(selected, allowedSchemes)
      return true
    },
    async paste() {
      const page = scene.getCurrentPage()
      if (copied === undefined || page === null) return false
      const pasted = await block.loadFromString(copied)
      // Runs after loading, so a failed load leaves the selection as it was.
      for (const selected of block.findAllSelected()) block.setSelected(selected, false)
      for (const copy of pasted) {
        // A pasted page becomes a sibling of the current page; other blocks go inside it.
        const parent = block.getType(copy) === pageType ? block.getParent(page) : page
        if (parent === null) continue
        block.appendChild(parent, copy)
        block.setSelected(copy, true)
      }
      return true
    },
  }
}
