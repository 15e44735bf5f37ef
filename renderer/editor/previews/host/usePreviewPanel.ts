import type { BlockId } from 'editor-kit/module'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { PreviewRequest } from 'renderer/bridge'
import type { ViewRequest } from '../panel/useChosenView'
import type { SelectedPage } from './useSelectedPage'

interface Pages {
  readonly pages: readonly BlockId[]
  readonly selected: SelectedPage
  /** The ids of the views that each page with a preview has. */
  readonly viewsOf: ReadonlyMap<BlockId, readonly string[]>
  /** The page of what is selected right now. */
  pageOfSelection(): BlockId | undefined
  /** Brings the page into view, selected. */
  goTo(page: BlockId): void
}

interface Panel {
  readonly open: boolean
  readonly overview: boolean
  readonly missing?: BlockId
  readonly want?: ViewRequest
}

/** Requests of the agent that the person has closed. They stay closed in every editor of the window. */
const dismissedRequests = new Set<number>()

/** An editor goes when the person looks elsewhere in the window. Its preview is open again when they come back. */
const tabsWithPreview = new Set<string>()

/** Whether the preview is open, and whether it shows the selected page or all of them. */
export function usePreviewPanel(
  { pages, selected, viewsOf, pageOfSelection, goTo }: Pages,
  request: PreviewRequest | null | undefined,
  tabId = '',
) {
  const [panel, setPanel] = useState<Panel>({ open: tabsWithPreview.has(tabId), overview: false })
  useEffect(() => {
    if (panel.open && tabId) tabsWithPreview.add(tabId)
    else tabsWithPreview.delete(tabId)
  }, [panel.open, tabId])
  const lastView = useRef<string>(undefined)
  const answered = useRef<number>(undefined)

  /** The page itself, or all pages where it has no preview. */
  const showing = (page: BlockId | undefined) => {
    const has = page !== undefined && viewsOf.has(page)
    return { overview: !has, missing: has ? undefined : page }
  }
  const showSelected = useEffectEvent(() => setPanel((former) => ({ ...former, ...showing(selected.page) })))
  useEffect(() => showSelected(), [selected.page, selected.picks])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a request is followed once, wherever the person goes afterwards
  useEffect(() => {
    if (!request || request.at === answered.current || dismissedRequests.has(request.at)) return
    const { view, at } = request
    const offers = (page: BlockId | undefined) => page !== undefined && viewsOf.get(page)?.includes(view)
    const asked = pages[request.page ?? 0]
    if (!offers(selected.page) && !offers(asked)) return
    answered.current = at
    if (!offers(selected.page) && asked !== undefined) goTo(asked)
    setPanel({ open: true, overview: false, want: { view, at } })
  }, [request, pages, viewsOf])

  const close = () => {
    if (request) dismissedRequests.add(request.at)
    setPanel({ ...panel, open: false })
  }
  const open = () => {
    const want = lastView.current ? { view: lastView.current, at: Date.now() } : panel.want
    setPanel({ open: true, ...showing(pageOfSelection()), want })
  }
  return {
    ...panel,
    close,
    toggle: () => (panel.open ? close() : open()),
    openPage(page: BlockId) {
      goTo(page)
      setPanel({ ...panel, overview: false, missing: undefined })
    },
    showAll: () => setPanel({ ...panel, overview: true, missing: undefined }),
    noteView(view: string) {
      lastView.current = view
    },
  }
}
