/*
 * Shows the assets of one source at a time out of a library entry that may have several. The
 * active source is written into a second entry, a copy of the first with a single source, and the
 * library view taken from context draws that copy. Switching a tab therefore only rewrites the
 * copy, and a chosen asset goes straight to the caller's onSelect.
 */
import type { ResultAsset } from 'editor-kit/module'
import { Separator, Tabs } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { AssetLibraryViewContext } from 'editor-kit/ui/frame'
import { sourceIdsOf, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useContext, useLayoutEffect, useState } from 'react'

const entryId = 'zv.zelvan.pagePresets'
/**
 * The copy has its own id so that the first entry keeps its full list of sources, from which the
 * tabs are built.
 */
const shownEntryId = `${entryId}.panel`

/** Usual page formats, one source of them at a time. */
export const PagePresets = observer(function PagePresets({
  onSelect,
}: {
  readonly onSelect: (asset: ResultAsset) => Promise<void>
}) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const Library = useContext(AssetLibraryViewContext)
  const entry = useUserInterfaceStore().assetLibraryEntries[entryId]
  const sources = sourceIdsOf(entry?.sourceIds, { engine: trelvo.engine, trelvo, currentIds: [] })
  // With an empty list this is undefined, and then no entry is written and nothing is drawn.
  const [active, setActive] = useState(sources[0])
  useLayoutEffect(() => {
    if (entry && active !== undefined)
      trelvo.ui.updateAssetLibraryEntry(shownEntryId, { ...entry, id: shownEntryId, sourceIds: [active] })
  }, [trelvo, entry, active])
  if (active === undefined || !Library) return null
  return (
    <>
      <Separator />
      {sources.length > 1 && (
        <Tabs value={active} onValueChange={setActive}>
          <Tabs.List aria-label={t('common.presets')} data-cy="asset-preset-sources">
            {sources.map((source) => (
              <Tabs.Tab key={source} value={source} data-cy={`asset-preset-source-${source}`}>
                {t(`libraries.${source}.label`)}
              </Tabs.Tab>
            ))}
          </Tabs.List>
        </Tabs>
      )}
      <Library entries={[shownEntryId]} searchable={false} onSelect={onSelect} />
    </>
  )
})
