/*
 * Shows a short strip of colours for each source of one palette entry, and a single panel that
 * lists one of those sources in full. Entering a strip writes its source into the panel's library
 * entry, remembers the source's id and opens the panel. The panel is rendered only while an id is
 * remembered, and closing it forgets the id. A pick in a strip and a pick in the panel both end in
 * the same onSelect.
 */
import { isSmallViewport, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type ColorLibraryProps,
  inspectorPanelId,
  Panel,
  usePanelFloating,
  usePanelPosition,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { Fragment, useState } from 'react'
import { AssetLibrary } from '../AssetLibrary'
import { AssetLibrarySection } from '../content/AssetLibrarySection'
import { libraryLabelKey } from '../navigation/labels'
import { useLibraryEntries } from '../navigation/useLibraryEntries'
import { SearchableContent } from '../panels/LibraryView'
import styles from './ColorLibrary.module.css'

const panelId = '//zv.zelvan.panel/inspector/colorLibrary'
const panelEntry = 'zv.zelvan.colors.panel'
const palettes = ['zv.zelvan.colors']

/** The first colours of each palette, with the way into a panel that has them all. */
export const ColorLibrary = observer(function ColorLibrary({ onSelect, isDisabled }: ColorLibraryProps) {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // Several pickers may be open; the panel belongs to the one from which it was entered.
  const [entered, setEntered] = useState<string>()
  const floating = usePanelFloating(inspectorPanelId)
  const panelPosition = usePanelPosition(inspectorPanelId)
  // Only the first entry found is used. It may be missing, and then no strips are rendered.
  const [entry] = useLibraryEntries(palettes)()
  const enter = (id: string) => {
    // The panel reads its sources from this entry by id, so the entry has to name the entered
    // source before the panel opens. The list is replaced, not extended: the panel holds one
    // source at a time.
    ui.updateAssetLibraryEntry(panelEntry, { sourceIds: [id] })
    setEntered(id)
    ui.openPanel(panelId)
  }
  return (
    <>
      <div className={styles.palettes}>
        {entry?.getSources().map((source) => (
          <Fragment key={source.id}>
            <AssetLibrarySection
              data-cy={`asset-library-section-${source.id}`}
              label={t([libraryLabelKey(source.id)])}
              query=""
              entry={{
                ...entry,
                id: source.id,
                sourceIds: [source.id],
                // The spread entry would still hand out the sources of the whole palette, so its
                // ids and its getter are both narrowed to the one that this strip shows.
                getSources: () => [source],
                previewLength: isSmallViewport() ? 6 : 8,
                cardBackgroundPreferences: [],
                hideCardLabelInPreview: true,
              }}
              sources={[source]}
              isDisabled={isDisabled}
              assetsDraggable={false}
              onEnter={() => enter(source.id)}
              onSelect={onSelect}
            />
            <Separator />
          </Fragment>
        ))}
      </div>
      {entered && (
        <Panel
          id={panelId}
          data-cy="color-library-panel"
          context="back"
          floating={floating}
          panelPosition={panelPosition}
          onClose={() => setEntered(undefined)}
        >
          {({ isOpen }) => (
            <AssetLibrary entries={[panelEntry]} assetPanelOpen={isOpen}>
              <Panel.Header>
                <Panel.Title>{t([libraryLabelKey(entered)])}</Panel.Title>
              </Panel.Header>
              <Panel.Content>
                <SearchableContent assetsDraggable={false} onSelect={onSelect} />
              </Panel.Content>
            </AssetLibrary>
          )}
        </Panel>
      )}
    </>
  )
})
