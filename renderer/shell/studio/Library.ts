import { messageOf } from 'basics/words'
import type { Design, DesignSummary, ImportResult, LibraryDesign, Snapshot } from 'renderer/bridge'
import { forgetResults, type SessionSaving } from 'renderer/editor'
import type { DesignAction, LibrarySelection, PackStart } from 'renderer/library'
import type { Requests } from './Requests'
import { Watched } from './Watched'
import type { Workspace } from './Workspace'

type Loader = () => Promise<readonly LibraryDesign[]>

/** What the collections leave behind when another view shows, and the pack that is being made of them. */
export class Library {
  /** What the last load of the saved files came to. */
  readonly hasDesigns = new Watched(false)
  /** Replaced when the files have to be loaded again. */
  readonly load = new Watched(this.newLoader())
  readonly selection = new Watched<LibrarySelection | null>(null)
  readonly packStart = new Watched<PackStart | null>(null)
  private known = ''

  constructor(
    private readonly requests: Requests,
    private readonly workspace: Workspace,
    private readonly saving: Pick<SessionSaving, 'saveForTrash'>,
  ) {}

  /** The host may seed the workspace anew, with other files, and the picture of a design that was just left comes later. */
  readonly followFiles = (snapshot: Snapshot | null): void => {
    const pictures = snapshot?.documents.map(({ thumbnailRevision }) => thumbnailRevision) ?? []
    const known = [snapshot?.seed?.generation, ...pictures].join()
    if (known !== this.known) this.load.set(this.newLoader())
    this.known = known
  }

  readonly endSelection = (): void => this.selection.set(null)

  readonly closePack = (): void => {
    this.packStart.set(null)
    this.endSelection()
  }

  /** Renames, pins, duplicates or deletes a design; its cached editors hear of it. */
  readonly act = async ({ id }: DesignSummary, ...[channel, payload]: DesignAction): Promise<unknown> => {
    if (channel === 'deleteDesign') await this.saving.saveForTrash(id)
    const answer = await this.requests.invokeShowingError(channel, payload)
    if (channel === 'deleteDesign') forgetResults(id).catch(() => {})
    // Only a rename's answer is read, which is a design.
    if (this.workspace.sessions.afterLibraryAction(id, channel, answer as Design)) this.workspace.touch()
    return answer
  }

  readonly importEarlier = async (): Promise<ImportResult> => {
    try {
      return await this.requests.send('freshStartImport')
    } finally {
      this.load.set(this.newLoader())
    }
  }

  private newLoader(): Loader {
    return async () => {
      try {
        const found = await this.requests.send('libraryDesigns')
        this.hasDesigns.set(Array.isArray(found) && found.length > 0)
        return found
      } catch (error) {
        this.requests.error.set(messageOf(error))
        throw error
      }
    }
  }
}
