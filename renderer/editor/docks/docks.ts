import { layersButton, layersPanel, libraryPanel, panelButton } from 'editor-kit/starters'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { OrderEntry } from 'editor-kit/ui/stores'
import { sendUiEvent } from 'renderer/bridge'
import type { Setup } from '../setups/Setup'

const tellOf = (panel: string) => () => sendUiEvent({ name: 'brisel.ui.open', fields: { panel } })

/** The buttons that open the asset library. `pictures` are the collections of the style and of packs; they come first. */
function libraryButtons(pictures: readonly string[]): readonly OrderEntry[] {
  const button = (key: string, icon: string, label: string, entries: readonly string[]): OrderEntry => ({
    id: 'zv.zelvan.assetLibrary.dock',
    key,
    icon: `@zelvan/${icon}`,
    label,
    entries,
  })
  const [upload, text, shapes] = ['zv.zelvan.upload', 'zv.zelvan.text', 'zv.zelvan.vector.shape'] as const
  return [
    button(upload, 'Upload', `libraries.${upload}.label`, [...pictures, upload]),
    button('zv.zelvan.elements', 'Library', 'component.library.elements', [...pictures, upload, text, shapes]),
    button(text, 'Text', `libraries.${text}.label`, [text]),
    button(shapes, 'Shapes', `libraries.${shapes}.label`, [shapes]),
  ]
}

const dock = { in: 'zv.zelvan.dock', at: 'left' } as const

/** Of the AI plugins, which bring what stands there. */
export const dockedAi = 'zv.zelvan.ai.apps.dock'

interface DockContents {
  /** As above. */
  readonly pictures: readonly string[]
  readonly hasAi: boolean
}

/** What stands in the dock: the pages, what can be made and placed, and below it what is there already. */
export class Dock {
  private contents: DockContents = { pictures: [], hasAi: false }

  constructor(
    private readonly trelvo: Pick<TrelvoEditorSDK, 'ui'>,
    private readonly setup: Setup,
  ) {}

  show(change: Partial<DockContents>): void {
    this.contents = { ...this.contents, ...change }
    const { pictures, hasAi } = this.contents
    const { ui } = this.trelvo
    // The kit puts captions there by itself, once, when a film opens.
    const captions = ui.getComponentOrder(dock).filter(({ id }) => id === 'dock.captions')
    ui.setComponentOrder(dock, [
      ...(dockedPanel(this.setup) ? ['brisel.pages.dock'] : []),
      ...(hasAi ? [dockedAi, 'zv.zelvan.separator'] : []),
      'brisel.variants.dock',
      ...libraryButtons(pictures),
      'zv.zelvan.spacer',
      ...captions,
      'brisel.layers.dock',
    ])
  }
}

const dockedPanel = ({ panels }: Setup) => panels.find(({ icon }) => icon)

function offerLayers({ ui, feature }: TrelvoEditorSDK, closed: readonly string[]): void {
  ui.registerComponent('brisel.layers.dock', layersButton({ instead: closed, onOpen: tellOf('layers') }))
  feature.enable('zv.zelvan.layerList')
}

/** The tools of a photo stand there already. */
export function furnishPhotoDock(trelvo: TrelvoEditorSDK): void {
  offerLayers(trelvo, [libraryPanel])
  trelvo.ui.setComponentOrder(dock, [...trelvo.ui.getComponentOrder(dock), 'brisel.layers.dock'])
}

/** Makes the buttons of the studio's own panels. */
export function furnishDock(trelvo: TrelvoEditorSDK, setup: Setup): void {
  const { ui } = trelvo
  const pages = dockedPanel(setup)
  offerLayers(trelvo, pages ? [libraryPanel, pages.id] : [libraryPanel])
  if (pages) {
    const { id, title, icon } = pages
    const symbol = `<symbol id="@brisel/Pages" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">${icon}</symbol>`
    ui.addIconSet('brisel-page-panels', `<svg xmlns="http://www.w3.org/2000/svg">${symbol}</svg>`)
    ui.registerComponent(
      'brisel.pages.dock',
      panelButton({
        id: 'open-page-panel',
        label: title,
        icon: '@brisel/Pages',
        panel: id,
        instead: [libraryPanel, layersPanel],
        onOpen: tellOf('pages'),
      }),
    )
  }
}
