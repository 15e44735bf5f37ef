import type { ResultAsset } from 'editor-kit/module'
import { Separator, Tabs } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type AssetLibraryEntry, sourceIdsOf, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useContext, useLayoutEffect, useState } from 'react'
import { AssetLibraryViewContext } from '../../builders'
import { followsDesign } from '../family'

interface AssetPresetSectionProps {
  /** The library's entry with the presets. They are shown by a second one, whose name ends in `.panel`. */
  readonly entryId: string
  readonly onApply: (asset: ResultAsset) => Promise<void>
  /** What the cards look like here, where that isn't how the entry has them. */
  readonly cardStyle?: AssetLibraryEntry['cardStyle']
}

/** Presets at the end of a panel, one source of them at a time. */
export const AssetPresetSection = followsDesign<AssetPresetSectionProps>(function AssetPresetSection({
  engine,
  entryId,
  onApply,
  cardStyle,
}) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const Library = useContext(AssetLibraryViewContext)
  const entry = useUserInterfaceStore().assetLibraryEntries[entryId]
  const sources = sourceIdsOf(entry?.sourceIds, { engine, trelvo, currentIds: [] })
  const [chosen, choose] = useState<string>()
  // What there is depends on the selection.
  const active = sources.find((source) => source === chosen) ?? sources[0]
  const shownId = `${entryId}.panel`
  useLayoutEffect(() => {
    if (!entry || active === undefined) return
    const style = cardStyle && { cardStyle, cardLabelStyle: cardStyle }
    trelvo.ui.updateAssetLibraryEntry(shownId, { ...entry, ...style, id: shownId, sourceIds: [active] })
  }, [trelvo, entry, shownId, active, cardStyle])
  if (active === undefined || !Library) return null
  return (
    <>
      <Separator />
      {sources.length > 1 && (
        <Tabs value={active} onValueChange={choose}>
          <Tabs.List aria-label={t('common.presets')} data-cy="asset-preset-sources">
            {sources.map((source) => (
              <Tabs.Tab key={source} value={source} data-cy={`asset-preset-source-${source}`}>
                {t(`libraries.${source}.label`)}
              </Tabs.Tab>
            ))}
          </Tabs.List>
        </Tabs>
      )}
      <Library key={active} entries={[shownId]} searchable={false} onSelect={onApply} />
    </>
  )
})
