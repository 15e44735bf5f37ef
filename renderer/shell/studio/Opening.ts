import type { Design, DesignSummary, PackTemplate } from 'renderer/bridge'
import { editorCode, type SessionSaving } from 'renderer/editor'
import { announce, atRiskUntil } from 'renderer/interface'
import type { View } from 'renderer/rules'
import type { DesignNotices } from './DesignNotices'
import type { DesignSubmissions } from './DesignSubmissions'
import type { Navigation } from './Navigation'
import type { Requests } from './Requests'
import type { UnsentTexts } from './UnsentTexts'
import type { Workspace } from './Workspace'

/** Leads the person from one view to another, and takes care of what they leave behind. */
export class Opening {
  private lookedAt: Design | null = null

  constructor(
    private readonly requests: Requests,
    private readonly navigation: Navigation,
    private readonly texts: UnsentTexts,
    private readonly workspace: Workspace,
    private readonly submissions: DesignSubmissions,
    private readonly saving: SessionSaving,
    private readonly notices: DesignNotices,
  ) {}

  readonly showView = (view: View): void => {
    const leaving = this.navigation.view.current === 'Editor' && view !== 'Editor'
    const left = this.workspace.session
    this.navigation.begin()
    if (leaving) this.texts.goTo()
    this.navigation.show(view)
    this.requests.error.set('')
    if (leaving) this.requests.runShowingError(() => this.requests.invokeShowingError('leaveChat'))
    this.saving.saveWhenLeaving(left)
  }

  readonly openDesign = ({ id }: Pick<DesignSummary, 'id'>): Promise<void> => {
    // Where it is needed, it says itself what fails.
    editorCode.fetch().catch(() => {})
    return this.open(() => this.requests.invokeShowingError('open', { id }))
  }

  /** Opens a style's own conversation. */
  readonly openStyle = (id: string): Promise<void> =>
    this.open(() => this.requests.invokeShowingError('styleOpen', { id }))

  /** Opens what a file, a template or a library entry gave, when it gave something. */
  readonly openGiven = async (giving: Promise<DesignSummary | null>): Promise<void> => {
    const design = await giving
    if (design) await this.openDesign(design)
  }

  /** Lets the person choose a design file of their own, then opens it. */
  readonly importDesign = (): void =>
    this.requests.runShowingError(() => this.openGiven(atRiskUntil(this.requests.invokeShowingError('import'))))

  readonly startFromTemplate = ({ source, item }: PackTemplate): void =>
    this.requests.runShowingError(() =>
      this.openGiven(this.requests.invokeShowingError('packTemplate', { source, item })),
    )

  /** What the person looks at may be deleted in another window. */
  readonly leaveDeleted = (): void => {
    const { lookedAt, workspace, navigation, requests } = this
    const { active } = workspace
    this.lookedAt = active
    if (!lookedAt || active || navigation.view.current !== 'Editor' || !workspace.isDeleted(lookedAt)) return
    this.showView(lookedAt.kind === 'brand' ? 'Styles' : 'Create')
    requests.error.set(`“${lookedAt.title}” was deleted.`)
  }

  /** Shows a design in the workspace, with the text that was left in its composer. */
  showWorkspace(design: Design): void {
    this.texts.recover(design)
    this.texts.goTo(design.id)
    this.navigation.openEditorView()
    this.notices.tellWaiting(design.id)
  }

  private async open(request: () => Promise<Design>): Promise<void> {
    const left = this.workspace.session
    const isLatest = this.navigation.begin()
    const design = await request()
    this.saving.saveWhenLeaving(left)
    if (!isLatest()) return
    this.workspace.receive(design, this.submissions.has(design.id))
    this.showWorkspace(design)
    announce(design.title)
  }
}
