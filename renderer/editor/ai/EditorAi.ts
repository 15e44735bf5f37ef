import type { BlockId } from 'editor-kit/module'
import { pluginIconSet } from 'editor-kit/ui/design-system'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { type Dock, dockedAi } from '../docks/docks'
import type { WorkUnderWay } from '../sessions/WorkUnderWay'
import type { GeneratedMedium } from '../setups/Setup'
import type { ShownVariant } from '../variants'
import { accountNotices, aiErrorKind } from './accountNotices'
import type { UndecidedResults } from './generation'
import { keptResults } from './keptResults'

const canvasMenu = { in: 'zv.zelvan.canvas.menu', when: { editMode: 'Transform' } } as const
const separatorKey = 'zv.zelvan.brisel.ai'
const menuEntries = [
  'zv.zelvan.ai.text.canvasMenu',
  'zv.zelvan.ai.image.canvasMenu',
  { id: 'zv.zelvan.separator', key: separatorKey },
]
const features = ['text', 'image', 'video', 'audio'].map((kind) => `zv.zelvan.plugin-ai-${kind}-generation-web`)

/** The plugins bring them, too. */
const icons = '@zelvan/plugin-ai-generation'

/** In milliseconds. */
const longestWait = 5000

interface AiDesign {
  readonly id: string
  readonly tabId?: string | null | undefined
  /** How the gateway knows this window. */
  readonly userId: string
  readonly media: readonly GeneratedMedium[]
}

/** What AI can make in one editor: there while the person may use it, and fetched when they may for the first time. */
export class EditorAi {
  /** The account is why nothing was generated; "" when that is over, or the person tries again. */
  onNotice?: (text: string) => void
  private isAllowed = false
  private undecided?: UndecidedResults
  /** It has come, and what waited on it when it was left isn't there yet. */
  private variant: ShownVariant | undefined
  private isLoaded = false
  private loading: Promise<void> | undefined
  private noticed = ''
  private isDisposed = false

  constructor(
    private readonly trelvo: TrelvoEditorSDK,
    private readonly dock: Dock,
    private readonly underWay: WorkUnderWay,
    private readonly design: AiDesign,
  ) {
    trelvo.ui.addIconSet(icons, pluginIconSet(icons))
    trelvo.ui.registerComponent(dockedAi, ({ builder }: BuilderRenderContext) =>
      builder.Button('ai-on-its-way', {
        label: 'AI',
        icon: '@zelvan/Sparkle',
        isDisabled: true,
      }),
    )
  }

  /** Whether the person may use it now. */
  async allow(isAllowed: boolean): Promise<void> {
    if (isAllowed === this.isAllowed) return
    this.isAllowed = isAllowed
    if (isAllowed) await this.load()
    this.apply()
  }

  /** Puts AI in its places, or takes it away from there. To be called when the editor's features have been set anew, too. */
  apply(): void {
    if (this.isDisposed || this.loading) return
    const { isAllowed, isLoaded } = this
    const { feature, ui } = this.trelvo
    this.dock.show({ hasAi: isAllowed && isLoaded })
    if (!isLoaded) return
    const others = ui
      .getComponentOrder(canvasMenu)
      .filter(({ id, key }) => !id.startsWith('zv.zelvan.ai.') && key !== separatorKey)
    ui.setComponentOrder(canvasMenu, [...(isAllowed ? menuEntries : []), ...others])
    if (isAllowed) {
      feature.enable(features)
      void this.showUndecided()
    } else {
      feature.disable(features)
      ui.closePanel('zv.zelvan.ai.*')
    }
  }

  leaveVariant(shown: ShownVariant): void {
    this.undecided?.leave(shown)
  }

  takeVariant(shown: ShownVariant): void {
    this.variant = shown
    if (this.isAllowed) void this.showUndecided()
  }

  dispose(): void {
    this.isDisposed = true
    window.removeEventListener('focus', this.tryAgain)
  }

  /** What the last window, or the revision before, has left there, or the variant when it was left. */
  private async showUndecided(): Promise<void> {
    const { undecided, trelvo, variant } = this
    if (!undecided) return
    this.variant = undefined
    const [first] = (await undecided.showAgain(variant)).flat()
    if (this.isDisposed) return
    const { block } = trelvo.engine
    if (first !== undefined && block.findAllSelected().length === 0) block.select(first)
  }

  private load(): Promise<void> {
    if (this.isLoaded || this.isDisposed) return Promise.resolve()
    // Its button has its place from the start, and nothing moves when it can be pressed.
    this.dock.show({ hasAi: true })
    this.loading ??= this.addPlugin()
      .then(
        () => {
          this.isLoaded = true
          this.notice('')
        },
        (error) => this.reportFailure(error),
      )
      .finally(() => {
        this.loading = undefined
      })
    return this.loading
  }

  private async addPlugin(): Promise<void> {
    const { trelvo, design } = this
    const { id: designId, tabId, userId, media } = design
    // A design that opens is drawn first, whole.
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: longestWait }))
    if (this.isDisposed) return
    const { askGenerationConsent, createAiPlugin, keepPrompts, persistGeneratedResource, UndecidedResults } =
      await import('./generation')
    if (this.isDisposed) return
    const undecided = new UndecidedResults(trelvo, keptResults(designId, tabId ?? ''), this.underWay.leaveUndecided)
    const host = {
      designId,
      consent: () => askGenerationConsent(trelvo.ui, designId),
      notice: this.notice,
      keep: (address: string) => persistGeneratedResource(trelvo.engine, designId, address),
      stayFor: (generation: Promise<unknown>, blocks: readonly BlockId[]) => {
        this.notice('')
        this.underWay.add(
          'generating',
          generation.then(() => (undecided.note(blocks) ? 'undecided' : undefined)),
        )
      },
    }
    await trelvo.addPlugin(createAiPlugin({ media, userId, host }))
    if (!this.isDisposed) keepPrompts(trelvo, designId)
    this.undecided = undecided
  }

  private reportFailure(error: unknown): void {
    if (this.isDisposed) return
    const kind = aiErrorKind(error)
    if (kind) this.notice(accountNotices[kind])
    else console.error('[brisel] the AI plugins are not available', error)
    // The person may have mended it elsewhere.
    window.addEventListener('focus', this.tryAgain, { once: true })
  }

  private readonly tryAgain = async (): Promise<void> => {
    if (!this.isAllowed) return
    await this.load()
    this.apply()
  }

  private readonly notice = (text: string): void => {
    if (text === this.noticed) return
    this.noticed = text
    this.onNotice?.(text)
  }
}
