/*
 * Fills the editor's upper bar and decides which buttons stand in it and in what order. What the
 * window offers is asked for anew through `host()` at each refresh and in the handlers that need
 * it, so no copy can go stale. The buttons also draw from plain fields of the class; `redraw`
 * raises a revision in the kit's global state that each component reads, and so a changed field
 * reaches the screen. Exporting goes from the menu through `run` to `export`, which keeps count
 * and progress in these fields and gives the selection back at its end.
 */
import { setupFacts } from 'configurations'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { ExportFormat } from 'renderer/bridge'
import { captureSelection } from '../canvas/view/camera'
import type { EditorController } from '../controller/EditorController'
import { titleOf } from '../revisions/designTitle'
import type { EditorSurfaceProps } from '../surface/EditorSurfaceProps'
import { modeSwitch } from './modeSwitch'
import { navigationIcons } from './navigationIcons'
import { renameInPlace } from './renameInPlace'

/** What the window lets one do with a design, and how far that is. */
export type HostActions = Pick<EditorSurfaceProps, 'onSave' | 'onExport' | 'onReveal' | 'readOnly' | 'saveState'>

/**
 * Takes the action not yet begun, so that a throw or a rejection happens inside the runner. The
 * clicks drop the returned promise with `void`, which leaves the runner as the place where a
 * failed action is met.
 */
type Run = (action: () => unknown) => Promise<void>

const area = { in: 'zv.zelvan.navigation.bar' } as const
const revisionKey = 'brisel.hostNavigationRevision'

const stillFormats: readonly (readonly [ExportFormat, label: string])[] = [
  ['png', 'Export PNG'],
  ['pdf', 'Export PDF'],
  ['pdfx4', 'Export PDF/X-4'],
  ['pdfx3', 'Export PDF/X-3'],
  ['pdfx1a', 'Export PDF/X-1a'],
  ['zelvan', 'Editable archive'],
]

/** The editor's upper bar as the studio has it: title, presenting, files and saving. */
export class NavigationBar {
  private revision = 0
  /** Files are being made, which takes a while for posters and films. */
  private exports = 0
  /** Per cent of a film, once it is known. */
  private exported: number | undefined
  /** For when the window gives the editor back, which lets go of everything while edits are stored. */
  private selectAgain: (() => void) | undefined
  /** The kit's own part of the bar, which an editor of a single picture keeps. */
  private readonly kitOrder

  constructor(
    private readonly controller: EditorController,
    private readonly host: () => HostActions,
    private readonly run: Run,
  ) {
    const { ui } = controller.trelvo
    // Has to be read before the first `refresh`, which sets another order for the same area. Read
    // later, it would hold this class's own components.
    this.kitOrder = ui.getComponentOrder(area)
    ui.addIconSet('brisel-navigation', navigationIcons)
    const components = {
      title: this.title,
      mode: modeSwitch(controller),
      present: this.present,
      file: this.file,
      reveal: this.reveal,
      save: this.save,
    }
    // The render functions are class fields, so they already exist when the constructor's body
    // runs.
    for (const [name, render] of Object.entries(components))
      ui.registerComponent(`brisel.navigation.${name}`, this.followingHost(render))
    this.refresh()
  }

  /** The window offers something else, or the design is saved or no longer. */
  refresh(): void {
    const { ui } = this.controller.trelvo
    const { config, setup } = this.controller
    const { onExport, onReveal, onSave, readOnly } = this.host()
    // While the design is read-only, the stored selection waits for a later refresh or for the end
    // of the export.
    if (!readOnly) this.takeUp()
    const isPhoto = setupFacts[config.setup].kind === 'photo'
    const own = (name: string, isShown: unknown = true) => (isShown ? [`brisel.navigation.${name}`] : [])
    // The kit's own picture export leaves a photo's bar once the host offers an export, as the
    // `file` menu then stands there instead.
    const isExport = ({ key }: { readonly key?: string }) => key === 'actions.export.image'
    const first = isPhoto
      ? this.kitOrder.filter((component) => !onExport || !isExport(component))
      : [...own('title'), 'zv.zelvan.spacer', ...own('present', setup.isPresented)]
    // A presented design with `onExport` but no `onReveal` gets title, spacer, present, file,
    // save. Saving stays in a design's bar even without `onSave`, where it is disabled; a photo
    // shows it only with `onSave`.
    const order = [...first, ...own('file', onExport), ...own('reveal', onReveal), ...own('save', !isPhoto || onSave)]
    ui.setComponentOrder(area, order)
    this.redraw()
  }

  private redraw(): void {
    // Raised before it is stored, so the first call writes 1, which already differs from the 0
    // that components read by default.
    this.controller.trelvo.ui.experimental.setGlobalStateValue(revisionKey, ++this.revision)
  }

  private followingHost(render: (context: BuilderRenderContext) => void) {
    return (context: BuilderRenderContext): void => {
      // The value itself is not used. Reading it ties the component to the revision, and without
      // this line `redraw` would not reach it.
      context.experimental.global(revisionKey, 0)
      render(context)
    }
  }

  private readonly title = ({ builder, engine }: BuilderRenderContext): void => {
    const { controller } = this
    // An empty title falls back too. The same text goes to `renameInPlace` as the old title, so
    // confirming it unchanged renames nothing.
    const title = titleOf(engine) || 'Untitled design'
    builder.Button('filename', {
      label: title,
      tooltip: 'Rename document',
      variant: 'plain',
      icon: '@zelvan/File',
      trailingIcon: '@zelvan/Rename',
      onClick: () => {
        // The root may be a shadow root, whose buttons a search from the document would not find.
        const root = controller.engine.element?.getRootNode() as ParentNode | undefined
        if (root) renameInPlace(root, title, (next) => controller.rename(next))
      },
    })
  }

  private readonly present = ({ builder }: BuilderRenderContext): void => {
    const { onPresent } = this.controller
    if (!onPresent) return
    builder.Button('present', {
      label: 'Present',
      tooltip: 'Present from the current slide',
      variant: 'regular',
      icon: '@brisel/Present',
      onClick: onPresent,
    })
  }

  private readonly file = ({ builder }: BuilderRenderContext): void => {
    const { controller, host } = this
    const { readOnly: isDisabled, onExport } = host()
    if (!onExport) return
    // While one export or more is running, the label reads "Exporting…", and with `exported` at 42
    // "Exporting… 42%".
    builder.Dropdown('file', {
      label: this.exports > 0 ? `Exporting…${this.exported === undefined ? '' : ` ${this.exported}%`}` : 'File',
      tooltip: 'Document actions',
      isDisabled,
      children: ({ close }) => {
        for (const [format, label] of [...filmFormats(controller), ...stillFormats])
          builder.Button(`export-${format}`, {
            label,
            isDisabled,
            onClick: () => {
              close()
              void this.run(() => this.export(format))
            },
          })
      },
    })
  }

  private async export(format: ExportFormat): Promise<void> {
    const { readOnly, onExport, saveState } = this.host()
    // The design may have come into other hands since the menu was opened.
    if (readOnly) return
    // Has to come before `onExport`, while the selection is still there to be captured.
    if (saveState === 'dirty') this.selectAgain = captureSelection(this.controller.engine)
    this.exports++
    this.redraw()
    try {
      await onExport?.(format, (part) => {
        // Rounded down so that the bar is redrawn only for a new whole per cent: 0.421 and 0.428
        // both give 42, and the second returns early.
        const percent = Math.floor(100 * part)
        if (percent === this.exported) return
        this.exported = percent
        this.redraw()
      })
    } finally {
      this.exports--
      this.exported = undefined
      this.redraw()
      this.takeUp()
    }
  }

  private takeUp(): void {
    // The field is emptied before the call, so a selection is given back once, though both
    // `refresh` and the end of an export come here.
    const { selectAgain } = this
    this.selectAgain = undefined
    selectAgain?.()
  }

  private readonly reveal = ({ builder }: BuilderRenderContext): void => {
    if (!this.host().onReveal) return
    builder.Button('reveal', {
      icon: '@brisel/Folder',
      tooltip: 'Show in Finder',
      variant: 'regular',
      // The host is asked again at the click, so the callback is the one that holds then, and not
      // the one from the last drawing.
      onClick: () => void this.run(() => this.host().onReveal?.()),
    })
  }

  private readonly save = ({ builder }: BuilderRenderContext): void => {
    const { onSave, readOnly, saveState } = this.host()
    const isBusy = saveState === 'saving'
    const idleTooltip = saveState === 'dirty' ? 'Save changes' : 'All changes saved'
    builder.Button('save', {
      label: isBusy ? 'Saving…' : 'Save',
      tooltip: isBusy ? 'Saving document' : idleTooltip,
      icon: '@zelvan/Save',
      color: 'accent',
      isDisabled: isBusy || !onSave || readOnly,
      onClick: () => void this.run(() => this.host().onSave?.()),
    })
  }
}

function filmFormats({ engine }: EditorController): readonly (readonly [ExportFormat, string])[] {
  const { scene } = engine
  // The test for a scene comes first, so that the mode and the pages are asked only of a scene
  // that exists.
  if (scene.get() === null || scene.getMode() !== 'Video') return []
  return [['mp4', scene.getPages().length > 1 ? 'Export MP4 (this scene)' : 'Export MP4']]
}
