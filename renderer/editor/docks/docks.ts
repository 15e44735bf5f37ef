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
    builder.Button(id, {
      label,
      tooltip: label,
      icon,
      isSelected: isOpen,
      onClick() {
        for (const other of isOpen ? [panel] : instead) ui.closePanel(other)
        if (isOpen) return
        ui.openPanel(panel, { closableByUser: true })
        sendUiEvent({ name: 'brisel.ui.open', fields: { panel: opened } })
      },
    })
  }) as BuilderRenderFunction

function libraryButton(name: string, icon: string, entries: readonly string[], label: string): OrderEntry {
  const prefixed = (id: string) => `zv.zelvan.${id}`
  return {
    id: 'zv.zelvan.assetLibrary.dock',
    key: prefixed(name),
    icon: `@zelvan/${icon}`,
    label,
    entries: entries.map(prefixed),
  }
}

const libraries: readonly OrderEntry[] = [
  libraryButton('upload', 'Upload', ['upload'], 'libraries.zv.zelvan.upload.label'),
  libraryButton('elements', 'Library', ['upload', 'text', 'vector.shape'], 'component.library.elements'),
  libraryButton('text', 'Text', ['text'], 'libraries.zv.zelvan.text.label'),
  libraryButton('vector.shape', 'Shapes', ['vector.shape'], 'libraries.zv.zelvan.vector.shape.label'),
]

/** Fills the dock beside the canvas: the pages, what can be placed, and below it what is there already. */
export function furnishDock({ ui, feature }: TrelvoEditorSDK, setup: SetupId): void {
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
    const dock = ui.getComponentOrder({ in: 'zv.zelvan.dock', at: 'left' })
    ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, [...dock, 'brisel.layers.dock'])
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
  ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, [
    ...(pages ? ['brisel.pages.dock'] : []),
    ...libraries,
    'zv.zelvan.spacer',
    'brisel.layers.dock',
  ])
}
