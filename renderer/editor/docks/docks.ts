import type { SetupId } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { BuilderRenderFunction, OrderEntry } from 'editor-kit/ui/stores'
import { sendUiEvent } from 'renderer/bridge'

const layersPanel = '//zv.zelvan.panel/layers'
const libraryPanel = '//zv.zelvan.panel/assetLibrary'

interface PagesPanel {
  readonly id: string
  readonly label: string
  /** In a square of 24. */
  readonly icon: string
}

/** Where the pages have a panel of their own beside the canvas. */
const pagesPanels: Readonly<Partial<Record<SetupId, PagesPanel>>> = {
  'store-listing': {
    id: 'brisel.listing',
    label: 'Store listing',
    icon: '<rect x="3.5" y="4" width="7" height="16" rx="1.5"/><rect x="13.5" y="4" width="7" height="16" rx="1.5"/>',
  },
  'slide-deck': {
    id: 'brisel.slides',
    label: 'Slides',
    icon: '<rect x="3.5" y="4.5" width="17" height="11" rx="1.5"/><path d="M12 15.5v4M8.5 20l3.5-2.5 3.5 2.5"/>',
  },
}

interface DockButton {
  readonly id: string
  readonly label: string
  readonly icon: string
  readonly panel: string
  /** Panels that give way. */
  readonly instead: readonly string[]
  readonly opened: string
}

/** A button that opens a panel in the place of others, and closes it again. */
const dockButton = ({ id, label, icon, panel, instead, opened }: DockButton) =>
  (({ builder, trelvo: { ui } }: BuilderRenderContext) => {
    const isOpen = ui.isPanelOpen(panel)
    // The asset library opens over what is there, and goes first.
    const others = instead.filter((other) => ui.isPanelOpen(other))
    builder.Button(id, {
      label,
      tooltip: label,
      icon,
      isSelected: isOpen,
      onClick() {
        for (const closed of isOpen && others.length === 0 ? [panel] : others) ui.closePanel(closed)
        if (isOpen) return
        ui.openPanel(panel, { closableByUser: true })
        sendUiEvent({ name: 'brisel.ui.open', fields: { panel: opened } })
      },
    })
  }) as BuilderRenderFunction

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

/** The pages, what can be placed, and below it what is there already. `pictures`: as above. */
export function orderDock({ ui }: Pick<TrelvoEditorSDK, 'ui'>, setup: SetupId, pictures: readonly string[] = []): void {
  const pages = pagesPanels[setup] ? ['brisel.pages.dock'] : []
  ui.setComponentOrder(dock, [
    ...pages,
    'brisel.variants.dock',
    ...libraryButtons(pictures),
    'zv.zelvan.spacer',
    'brisel.layers.dock',
  ])
}

/** Fills the dock beside the canvas. */
export function furnishDock(sdk: TrelvoEditorSDK, setup: SetupId): void {
  const { ui, feature } = sdk
  const pages = pagesPanels[setup]
  const closedByLayers = pages ? [libraryPanel, pages.id] : [libraryPanel]
  ui.registerComponent(
    'brisel.layers.dock',
    dockButton({
      id: 'open-layers',
      label: 'Layers',
      icon: '@zelvan/Layers',
      panel: layersPanel,
      instead: closedByLayers,
      opened: 'layers',
    }),
  )
  feature.enable('zv.zelvan.layerList')
  if (setup === 'photo-editor') {
    ui.setComponentOrder(dock, [...ui.getComponentOrder(dock), 'brisel.layers.dock'])
    return
  }
  if (pages) {
    const { id, label, icon } = pages
    const symbol = `<symbol id="@brisel/Pages" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">${icon}</symbol>`
    ui.addIconSet('brisel-page-panels', `<svg xmlns="http://www.w3.org/2000/svg">${symbol}</svg>`)
    ui.registerComponent(
      'brisel.pages.dock',
      dockButton({
        id: 'open-page-panel',
        label,
        icon: '@brisel/Pages',
        panel: id,
        instead: [libraryPanel, layersPanel],
        opened: 'pages',
      }),
    )
  }
  orderDock(sdk, setup)
}
