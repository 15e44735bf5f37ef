import type { EditingHost } from '../EditingHost'

export function clipboardActions({ facade }: EditingHost) {
  const { copy, paste } = facade.copyPasteActions
  const { actions, block } = facade.engine
  return {
    copy,
    paste,
    /** Takes away only what can be pasted again; a person who has turned to something else meanwhile keeps that, too. */
    async cut() {
      const copied = await copy()
      const isCopied = copied.length > 0 && block.findAllSelected().every((id) => copied.includes(id))
      if (isCopied) await actions.run('selection.delete')
    },
  }
}
