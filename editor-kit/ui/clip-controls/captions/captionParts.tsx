/*
 * Supplies the pieces of the caption panel: the buttons that add a caption, the import of a
 * subtitle file, the tabs, the list of rows and the library of styles. The registration at the end
 * hands them to the store one by one, so nothing here lays them out together. They find each
 * other's work through the engine, where the captions are looked up anew at each rendering, and
 * through the view and focus kept in captionView. An action first changes the engine, waits if
 * that takes time, and then emits its event, so the event comes when the change is complete.
 */
import { messageOf } from 'basics/words'
import type { BlockId } from 'editor-kit/module'
import { removeEmptyTracks } from 'editor-kit/ui/design-rules'
import { Button, FileUpload, Tabs } from 'editor-kit/ui/design-system'
import { useEditorEngine, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { AssetLibraryViewContext, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { type UserInterfaceStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useContext, useState } from 'react'
import { CaptionInput } from './CaptionInput'
import { CaptionMenu, useTimingsItem } from './CaptionMenu'
import styles from './Captions.module.css'
import { addCaption, findCaptionTrack, importCaptions, mergeCaptionWithPrevious } from './captionEdits'
import { CaptionFocusContext, captionPanelArea, useCaptionView } from './captionView'

/** Adds a caption after the last one. */
function NewCaptionButton({ name, label }: { readonly name: string; readonly label: TranslationKey }) {
  const t = useTranslate()
  const engine = useEditorEngine()
  const { i18n } = useEngineFacade()
  const emit = useUIEventEmit()
  return (
    <Button
      name={name}
      className={styles.wide}
      centered
      icon="@zelvan/Plus"
      onClick={async () => {
        // Without a caption to follow, addCaption goes on after the last one on the track. On an
        // empty track it makes the first one, which also gets the usual size, place and look;
        // later ones are duplicates and bring these along.
        await addCaption(engine, undefined, i18n.language)
        emit('action.block.add')
      }}
    >
      {t(label)}
    </Button>
  )
}

/**
 * Both buttons do the same and differ in name and label alone.
 */
const CreateButton = () => <NewCaptionButton name="caption-import-create-manually" label="input.caption.create" />
const AddButton = () => <NewCaptionButton name="caption-form-add-new-line" label="input.caption.add" />

function CaptionImport() {
  const t = useTranslate()
  const engine = useEditorEngine()
  const { i18n, log } = useEngineFacade()
  const { ui } = useEditorSDK()
  const emit = useUIEventEmit()
  const [isBusy, setBusy] = useState(false)
  // The type promises at least one file; if there are more, the rest are ignored.
  const bringIn = async ([file]: readonly [File, ...File[]]) => {
    setBusy(true)
    try {
      // This also throws when the file holds no captions or there is no page. It does so before
      // the former track is destroyed, so a failed import leaves the page's captions as they were.
      await importCaptions(engine, file, i18n.language)
      emit('action.block.add')
    } catch (error) {
      // The log gets the real message, while the dialog shows one general text whatever the cause.
      log(messageOf(error), 'Warning')
      ui.showDialog({
        type: 'warning',
        content: { title: 'input.caption.import.error.title', message: 'input.caption.import.error.message' },
        actions: { label: 'common.back', onClick: ({ id }) => ui.closeDialog(id) },
      })
    } finally {
      // Runs after a failure too; otherwise the button would go on showing that it is loading.
      setBusy(false)
    }
  }
  return (
    <>
      <FileUpload
        name="caption-import-file"
        accept="text/srt,text/vtt,application/x-subrip,.srt,.vtt"
        onFileChanged={bringIn}
      >
        {({ onClick, id }) => (
          <Button
            id={id}
            name="caption-import-file-button"
            className={styles.wide}
            centered
            icon="@zelvan/Upload"
            isLoading={isBusy}
            onClick={onClick}
          >
            {t('input.caption.file')}
          </Button>
        )}
      </FileUpload>
      <p className={styles.hint}>{t('input.caption.import.description')}</p>
    </>
  )
}

const presetsEntry = 'zv.zelvan.library.captionPresets'

/** Without any styles there is nothing to change to. */
const CaptionPanelTabs = followsDesign(function CaptionPanelTabs() {
  const t = useTranslate()
  const { view, change } = useCaptionView()
  const { sourceIds = [] } = useUserInterfaceStore().assetLibraryEntries[presetsEntry] ?? {}
  // An entry that is not registered counts as an empty list through the two defaults above. A
  // value that is not an array can't be counted here, so the tabs are shown for it.
  if (Array.isArray(sourceIds) && sourceIds.length === 0) return null
  return (
    <Tabs
      value={view === 'style' ? 'style' : 'edit'}
      onValueChange={(next) => change({ view: next as 'edit' | 'style' })}
    >
      <Tabs.List aria-label={t('common.view')} data-cy="caption-panel-tabs">
        <Tabs.Tab value="edit" data-cy="caption-form-control" icon="@zelvan/Caption">
          {t('input.caption.content')}
        </Tabs.Tab>
        <Tabs.Tab value="style" data-cy="caption-preset-library-control" icon="@zelvan/Appearance">
          {t('input.caption.style')}
        </Tabs.Tab>
      </Tabs.List>
    </Tabs>
  )
})

/**
 * Rows are keyed by block id and not by index, so a caption put in between leaves the fields of
 * the later rows, and what is being written in them, in place.
 */
const CaptionList = followsDesign(function CaptionList({ engine }) {
  const track = findCaptionTrack(engine)
  const captions = track === undefined ? [] : engine.block.getChildren(track)
  return captions.map((caption, index) => <CaptionRow key={caption} caption={caption} isFirst={index === 0} />)
})

const CaptionRow = followsDesign<{ readonly caption: BlockId; readonly isFirst: boolean }>(function CaptionRow({
  engine,
  caption,
  isFirst,
}) {
  const { i18n } = useEngineFacade()
  const emit = useUIEventEmit()
  const timings = useTimingsItem()
  const { setFocus } = useContext(CaptionFocusContext)
  // A row can be rendered once more after its block is destroyed, and reading from that block must
  // be avoided. The check stands below the hooks because React needs them called in the same order
  // at each rendering.
  if (!engine.block.isValid(caption)) return null
  // Left out of the first row's menu, as there is no caption before it to join.
  const merge = {
    name: 'button-merge-with-previous',
    icon: '@zelvan/TextAlignMiddle',
    label: 'input.caption.mergePrevious',
    run() {
      const merged = mergeCaptionWithPrevious(caption, engine)
      // Nothing was joined, because there is no page or no caption before this one, so neither the
      // focus nor the event may follow.
      if (!merged) return
      // The caption of this row is destroyed by now, so the focus has to move to the one that took
      // its text. No cursorIndex is given, which stands for the end of that text.
      setFocus({ block: merged.previousBlock })
      emit('action.text.change')
    },
  } as const
  const add = {
    name: 'button-add-blow',
    icon: '@zelvan/Plus',
    label: 'input.caption.addAfter',
    async run() {
      // The new caption fills the time up to the next one. If the next one follows directly, the
      // two share: a caption from 0 to 4 with the next at 4 becomes two of 2 seconds.
      await addCaption(engine, caption, i18n.language)
      emit('action.block.add')
    },
  } as const
  const remove = {
    name: 'button-delete',
    icon: '@zelvan/TrashBin',
    label: 'input.caption.delete',
    run() {
      engine.block.destroy(caption)
      // Has to follow the destroy, since the track of a last caption is empty only from then on.
      removeEmptyTracks(engine)
      emit('action.block.delete')
    },
  } as const
  return (
    <div className={styles.row}>
      <CaptionInput caption={caption} />
      <CaptionMenu label="input.caption.more" groups={[isFirst ? [add] : [merge, add], [timings], [remove]]} />
    </div>
  )
})

function CaptionPresets() {
  const engine = useEditorEngine()
  const emit = useUIEventEmit()
  const Library = useContext(AssetLibraryViewContext)
  if (!Library) return null
  return (
    <Library
      entries={[presetsEntry]}
      searchable={false}
      onSelect={async (asset) => {
        const track = findCaptionTrack(engine)
        // The style is applied to the first caption alone; the browser test expects the others to
        // take on the same look.
        const [first] = track === undefined ? [] : engine.block.getChildren(track)
        if (first === undefined) return
        await engine.asset.applyToBlock(asset.context?.sourceId ?? '', asset, first)
        emit('action.property.update')
      }}
    />
  )
}

/** Makes known what the caption panel can hold. */
export function registerCaptionPanelComponents(store: UserInterfaceStore): void {
  const parts = {
    create: CreateButton,
    import: CaptionImport,
    tabs: CaptionPanelTabs,
    captions: CaptionList,
    add: AddButton,
    presets: CaptionPresets,
  }
  // The key becomes the last part of the registered name, such as
  // "zv.zelvan.caption.panel.create", so renaming a key changes the name by which a panel's order
  // refers to it.
  for (const [name, part] of Object.entries(parts))
    store.unstable_registerViewComponent(`${captionPanelArea}.${name}`, part)
}
