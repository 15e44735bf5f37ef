/*
 * Titles the inspector with the scene, the number of selected elements or the name of a single
 * one. For a single element it also holds the renaming state: the button or a double click opens
 * the input over the title, and closing clears the state. The name itself lives in the engine and
 * is written when the input commits.
 */
import type { BlockId } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, Panel, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { InspectorPanelNameInput, InspectorRenameButton } from './ElementName'

interface InspectorHeaderProps {
  readonly selected: readonly BlockId[]
}

/**
 * Joins the title to the input, which takes it as its accessible label.
 */
const titleTextId = 'ozm-headline_label'

/** Says what is inspected. A single element is renamed there. */
export const InspectorHeader = followsDesign<InspectorHeaderProps>(function InspectorHeader({ engine, selected }) {
  const t = useTranslate()
  const { utils } = useEditorSDK()
  const emit = useUIEventEmit()
  const { block: api } = engine
  const [only] = selected.length === 1 ? selected : []
  // An element can be gone while its id is still in the selection; the engine isn't asked for its
  // name then.
  const single = only !== undefined && api.isValid(only) ? only : undefined
  /** The element whose name is open; another one that is selected meanwhile keeps its own. */
  const [renamed, setRenamed] = useState<BlockId>()
  // Setting state during the render makes React start over before it shows anything. The condition
  // is false in the next pass, so this can't loop, and returning to the element later doesn't
  // reopen its input.
  if (renamed !== undefined && renamed !== single) setRenamed(undefined)
  if (single === undefined)
    return (
      <Panel.Header>
        <Panel.Title>
          <span id={titleTextId}>
            {selected.length === 0 ? t('block.scene') : t('input.multiSelection.title', { count: selected.length })}
          </span>
        </Panel.Title>
      </Panel.Header>
    )

  const name = api.getName(single)
  const fallbackName = utils.generateBlockName(single)
  const isRenaming = renamed === single
  return (
    <Panel.Header
      overlay={
        isRenaming && (
          <InspectorPanelNameInput
            key={single}
            name={name}
            fallbackName={fallbackName}
            labelledBy={titleTextId}
            setName={(next) => {
              // The input also commits when it unmounts, which can be because the element was
              // deleted.
              if (!api.isValid(single)) return
              api.setName(single, next)
              emit('action.block.rename')
            }}
            onClose={() => setRenamed(undefined)}
          />
        )
      }
    >
      <Panel.Title
        action={
          <InspectorRenameButton
            name={name || fallbackName}
            isRenaming={isRenaming}
            onRename={() => setRenamed(single)}
          />
        }
      >
        {/* biome-ignore lint/a11y/noStaticElementInteractions: the button beside it does the same. */}
        <span id={titleTextId} onDoubleClick={() => setRenamed(single)}>
          {name || fallbackName}
        </span>
      </Panel.Title>
    </Panel.Header>
  )
})
