import type { BlockId } from 'editor-kit/module'
import { useEffect, useRef, useState } from 'react'
import { pageBeside } from '../../canvas/layout/pageBeside'
import type { PreviewedEditor } from '../PreviewedEditor'

export interface SelectedPage {
  readonly page: BlockId | undefined
  /** Counts how often the person has selected something on a page. */
  readonly picks: number
  select(page: BlockId): void
}

/** The page that the person works on: the last one on which something was selected, at first the first. */
export function useSelectedPage(controller: PreviewedEditor, pages: readonly BlockId[]): SelectedPage {
  const [picked, setPicked] = useState<{ readonly page?: BlockId; readonly picks: number }>({ picks: 0 })
  useEffect(() => {
    const { block } = controller.engine
    return block.onSelectionChanged(() => {
      const page = pageOfSelection(controller)
      if (page !== undefined) setPicked(({ picks }) => ({ page, picks: picks + 1 }))
    })
  }, [controller])
  const { picks } = picked
  const { block } = controller.engine
  const former = useRef<{ readonly pages: readonly BlockId[]; readonly uuid?: string }>({ pages })
  const isThere = (id: BlockId) => pages.includes(id)
  const findAgain = (gone: BlockId): BlockId | undefined => {
    const { pages: before, uuid } = former.current
    // Another revision has the same pages under other ids. Where one is missing, the canvas shows what has its place.
    const same = uuid === undefined ? undefined : pages.find((id) => block.getUUID(id) === uuid)
    return same ?? pageBeside(gone, before, isThere) ?? pages[Math.min(before.indexOf(gone), pages.length - 1)]
  }
  const last = picked.page
  const page = (last === undefined || isThere(last) ? last : findAgain(last)) ?? pages[0]
  useEffect(() => {
    if (page !== undefined && block.isValid(page)) former.current = { pages, uuid: block.getUUID(page) }
    setPicked((now) => (now.page === page ? now : { ...now, page }))
  }, [block, pages, page])
  return { page, picks, select: (page) => setPicked((now) => ({ ...now, page })) }
}

export function pageOfSelection(controller: PreviewedEditor): BlockId | undefined {
  const { block } = controller.engine
  const pages = controller.pages()
  let id: BlockId | null = block.findAllSelected()[0] ?? null
  while (id !== null && !pages.includes(id)) id = block.getParent(id)
  return id ?? undefined
}

export function selectPage({ engine: { block, editor } }: PreviewedEditor, page: BlockId): void {
  editor.setEditMode('Transform')
  for (const selected of block.findAllSelected()) block.setSelected(selected, false)
  block.setSelected(page, true)
}
