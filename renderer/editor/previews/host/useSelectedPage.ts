import type { BlockId } from 'editor-kit/module'
import { useEffect, useRef, useState } from 'react'
import { pageBeside } from '../../canvas/pageBeside'
import type { PreviewedEditor } from '../PreviewedEditor'

export interface SelectedPage {
  readonly page: BlockId | undefined
  /** Counts how often the person has selected something on a page. */
  readonly picks: number
  select(page: BlockId): void
}

/** The page that the person works on: the last one on which something was selected, at first the first. */
export function useSelectedPage(c: PreviewedEditor, pages: readonly BlockId[]): SelectedPage {
  const [picked, setPicked] = useState<{ readonly page?: BlockId; readonly picks: number }>({ picks: 0 })
  useEffect(() => {
    const { block } = c.engine
    return block.onSelectionChanged(() => {
      const page = c.renderingThumbnail ? undefined : pageOfSelection(c)
      if (page !== undefined) setPicked(({ picks }) => ({ page, picks: picks + 1 }))
    })
  }, [c])
  const { picks } = picked
  const former = useRef(pages)
  const isThere = (id: BlockId) => pages.includes(id)
  const page =
    picked.page === undefined || isThere(picked.page) ? picked.page : pageBeside(picked.page, former.current, isThere)
  useEffect(() => {
    former.current = pages
    setPicked((last) => (last.page === page ? last : { ...last, page }))
  }, [pages, page])
  return {
    page: page ?? pages[0],
    picks,
    select: (page) => setPicked((former) => ({ ...former, page })),
  }
}

export function pageOfSelection(c: PreviewedEditor): BlockId | undefined {
  const { block } = c.engine
  const pages = c.pages()
  let id: BlockId | null = block.findAllSelected()[0] ?? null
  while (id !== null && !pages.includes(id)) id = block.getParent(id)
  return id ?? undefined
}

export function selectPage({ engine: { block, editor } }: PreviewedEditor, page: BlockId): void {
  editor.setEditMode('Transform')
  for (const selected of block.findAllSelected()) block.setSelected(selected, false)
  block.setSelected(page, true)
}
