import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { OrderEntry } from 'editor-kit/ui/stores'
import { sendUiEvent } from 'renderer/bridge'
import type { Setup } from '../setups/Setup'

const layersPanel = '//zv.zelvan.panel/layers'
const libraryPanel = '//zv.zelvan.panel/assetLibrary'
const aiPanels = 'zv.zelvan.ai.'

interface DockButton {
  readonly id: string
  readonly label: string
  readonly icon: string
  readonly panel: string
  /** Panels that give way, beside those of AI. */
  readonly instead: readonly string[]
  readonly opened: string
}

/** A button that opens a panel in the place of others, or brings it out from under them, and closes it again. */
const dockButton =
  ({ id, label, icon, panel, instead, opened }: DockButton) =>
  ({ builder, trelvo: { ui } }: BuilderRenderContext) => {
    const isShown = ui.isPanelInFront(panel)
    builder.Button(id, {
      label,
      tooltip: label,
      icon,
      isSelected: isShown,
      onClick() {
        if (isShown) return ui.closePanel(panel)
        const others = ui.findAllPanels({ open: true }).filter((id) => instead.includes(id) || id.startsWith(aiPanels))
        for (const other of others) ui.closePanel(other)
        const wasOpen = ui.isPanelOpen(panel)
        ui.openPanel(panel, { closableByUser: true })
        if (!wasOpen) sendUiEvent({ name: 'brisel.ui.open', fields: { panel: opened } })
      },
    })
  }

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
    private readonly sdk: Pick<TrelvoEditorSDK, 'ui'>,
    private readonly setup: Setup,
  ) {}

  show(change: Partial<DockContents>): void {
    this.contents = { ...this.contents, ...change }
    const { pictures, hasAi } = this.contents
    const { ui } = this.sdk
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
  ui.registerComponent(
    'brisel.layers.dock',
    dockButton({
      id: 'open-layers',
      label: 'Layers',
      icon: '@zelvan/Layers',
      panel: layersPanel,
      instead: closed,
      opened: 'layers',
    }),
  )
  feature.enable('zv.zelvan.layerList')
}

/** The tools of a photo stand there already. */
export function furnishPhotoDock(sdk: TrelvoEditorSDK): void {
  offerLayers(sdk, [libraryPanel])
  sdk.ui.setComponentOrder(dock, [...sdk.ui.getComponentOrder(dock), 'brisel.layers.dock'])
}

/** Makes the buttons of the studio's own panels. */
export function furnishDock(sdk: TrelvoEditorSDK, setup: Setup): void {
  const { ui } = sdk
  const pages = dockedPanel(setup)
  offerLayers(sdk, pages ? [libraryPanel, pages.id] : [libraryPanel])
  if (pages) {
    const { id, title, icon } = pages
    const symbol = `<symbol id="@brisel/Pages" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">${icon}</symbol>`
    ui.addIconSet('brisel-page-panels', `<svg xmlns="http://www.w3.org/2000/svg">${symbol}</svg>`)
    ui.registerComponent(
      'brisel.pages.dock',
      dockButton({
        id: 'open-page-panel',
        label: title,
        icon: '@brisel/Pages',
        panel: id,
        instead: [libraryPanel, layersPanel],
        opened: 'pages',
      }),
    )
  }
}
