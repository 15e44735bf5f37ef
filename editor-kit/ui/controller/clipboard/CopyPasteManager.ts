import type { LoadedElement } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { insertAfterLeadingAudio } from 'editor-kit/ui/design-rules'
import type { EditorObject, EngineFacade, PageManager } from 'editor-kit/ui/editor-context'
import { isTextEntryTarget } from './isTextEntryTarget'

const allowedSchemes = ['buffer', 'blob', 'bundle', 'file', 'http', 'https', 'opfs', 'data']

interface ClipboardOwner
  extends Pick<EngineFacade, 'engine' | 'addPage' | 'addOffsetToDesignElement' | 'getUIEventEmitter'> {
  readonly trelvo?: { readonly feature: Pick<EditorObject['feature'], 'isEnabled'> }
  getPageManager(): Pick<PageManager, 'getSelectedOrCurrentPage'>
}

/** Copied blocks of one editor. They stay here, out of the system's clipboard, and can be pasted again and again. */
export class CopyPasteManager {
  private data: string | undefined
  private latestCopy = 0
  /** How often each copied block was pasted onto a page, so that no copy hides the one before. */
  private readonly pasteCounts = new Map<BlockId, Map<BlockId, number>>()

  constructor(private readonly owner: ClipboardOwner) {}

  /** Gives what has been copied, once it can be pasted; nothing when a later copy has taken its place. */
  readonly copy = async (): Promise<readonly BlockId[]> => {
    const { engine, trelvo } = this.owner
    const blocks = engine.scene.getPages().flatMap((page) => this.findSelectedWithin(page))
    if (blocks.length === 0 || !trelvo?.feature.isEnabled('zv.zelvan.duplicate', { engine })) return []
    const turn = ++this.latestCopy
    const data = await engine.block.saveToString(blocks, allowedSchemes)
    if (turn !== this.latestCopy) return []
    this.data = data
    const page = engine.scene.getCurrentPage()
    if (page !== null) for (const block of blocks) this.pasteCounts.get(page)?.delete(block)
    return blocks
  }

  readonly paste = async (): Promise<void> => {
    if (this.data === undefined) return
    const { engine } = this.owner
    const loaded = await engine._legacyApi.execute('ozm/loadElements', { elementsContent: this.data, setHidden: true })
    if (loaded.length === 0) return
    const { block } = engine
    const page = this.owner.getPageManager().getSelectedOrCurrentPage()
    for (const selected of block.findAllSelected()) block.setSelected(selected, false)
    for (const element of loaded) {
      if (page === undefined) block.destroy(element.id)
      else this.place(element, page)
    }
  }

  /** For the window's copy and paste events, which are left to fields and to selected text. */
  readonly handlers = {
    copy: (event: Event) => this.handle(event, this.copy),
    paste: (event: Event) => this.handle(event, this.paste),
  }

  private handle(event: Event, run: () => Promise<unknown>): void {
    // The target itself is told as the editor's host, whatever has the focus in its shadow root.
    const [target] = event.composedPath()
    if (!isTextEntryTarget(target ?? event.target)) run().catch((error) => console.error(error))
  }

  private findSelectedWithin(id: BlockId): BlockId[] {
    const { block } = this.owner.engine
    const within = block.getChildren(id).flatMap((child) => this.findSelectedWithin(child))
    return block.isSelected(id) ? [id, ...within] : within
  }

  private place({ id, sourceId, sourceParent }: LoadedElement, page: BlockId): void {
    const { engine } = this.owner
    const { block } = engine
    const type = block.getType(id)
    block.setVisible(id, true)
    if (type === '//zv.zelvan.ozm/page') {
      this.owner.addPage(id)
      return
    }
    if (type === '//zv.zelvan.ozm/audio') insertAfterLeadingAudio(id, engine)
    else {
      this.owner.addOffsetToDesignElement(id, this.countPaste(page, sourceId, sourceParent === page ? 1 : 0))
      block.appendChild(page, id)
    }
    block.setSelected(id, true)
    this.owner.getUIEventEmitter().emit('action.block.paste')
  }

  /** The steps by which this copy lies aside: none where the first one can't hide anything. */
  private countPaste(page: BlockId, source: BlockId, first: number): number {
    const counts = this.pasteCounts.get(page) ?? new Map<BlockId, number>()
    const steps = counts.get(source) ?? first
    this.pasteCounts.set(page, counts.set(source, steps + 1))
    return steps
  }
}
