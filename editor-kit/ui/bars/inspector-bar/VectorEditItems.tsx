/*
 * Supplies the bar items for editing a vector path: four mode buttons, a select for how a node's
 * handles mirror, and a button that ends the editing. The state lives in the engine's editor,
 * which the items read while rendering and write on a press; nothing is kept here. The mode
 * buttons share one component driven by the `modes` table. The exported map joins the items of the
 * inspector bar, where the ids get their prefix and suffix.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

type Editor = TrelvoEngine['editor']

interface ModeSpec {
  readonly icon: string
  readonly isOn: (editor: Editor) => boolean
  readonly toggle: (editor: Editor) => void
}

/**
 * `satisfies` checks the entries yet keeps the four keys as literals, which `keyof typeof modes`
 * relies on. A key is also part of feature and translation ids: 'add' leads to
 * `zv.zelvan.vectorEdit.addMode` and `action.vectorPath.addMode`.
 */
const modes = {
  move: {
    icon: '@zelvan/VectorSelect',
    // Moving has no flag of its own: it is on while the other three are off.
    isOn: (editor) =>
      !editor.getVectorEditBendMode() && !editor.getVectorEditAddMode() && !editor.getVectorEditDeleteMode(),
    // Clears all three flags, so pressing it twice changes nothing, unlike the other modes.
    toggle(editor) {
      editor.setVectorEditBendMode(false)
      editor.setVectorEditAddMode(false)
      editor.setVectorEditDeleteMode(false)
    },
  },
  add: {
    icon: '@zelvan/Plus',
    isOn: (editor) => editor.getVectorEditAddMode(),
    // A second press switches adding off again; if the other flags are off too, that is the same
    // as moving.
    toggle: (editor) => editor.setVectorEditAddMode(!editor.getVectorEditAddMode()),
  },
  delete: {
    icon: '@zelvan/Minus',
    isOn: (editor) => editor.getVectorEditDeleteMode(),
    toggle: (editor) => editor.setVectorEditDeleteMode(!editor.getVectorEditDeleteMode()),
  },
  bend: {
    icon: '@zelvan/VectorBend',
    isOn: (editor) => editor.getVectorEditBendMode(),
    toggle: (editor) => editor.setVectorEditBendMode(!editor.getVectorEditBendMode()),
  },
} satisfies Record<string, ModeSpec>

interface ModeProps {
  readonly name: keyof typeof modes
}

/** What a press on a path does: move its points, add or delete some, or bend it. */
const ModeButton = followsDesign<ModeProps>(function ModeButton({ engine: { editor }, name }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  if (!feature.isEnabled(`zv.zelvan.vectorEdit.${name}Mode`)) return null
  const { icon, isOn, toggle } = modes[name]
  const label = t(`action.vectorPath.${name}Mode`)
  return (
    <Tooltip label={t(`action.vectorPath.${name}Mode.tooltip`)}>
      <Button
        name={`vector-mode-${name}`}
        variant="plain"
        icon={icon}
        aria-label={label}
        isActive={isOn(editor)}
        onClick={() => toggle(editor)}
      >
        {label}
      </Button>
    </Tooltip>
  )
})

/**
 * Called once per mode while the module loads. Calling it during a render would make a new
 * component type each time, which React would mount afresh.
 */
const modeButton = (name: keyof typeof modes) => () => <ModeButton name={name} />

/**
 * The order matters: an entry's index is the number exchanged with the editor, so 0 is none, 1
 * angle and length, 2 angle only.
 */
const mirrorModes = [
  { icon: '@zelvan/BezierMirrorNone', label: 'property.vectorPath.mirrorMode.none' },
  { icon: '@zelvan/BezierMirrorAngleLength', label: 'property.vectorPath.mirrorMode.angleAndLength' },
  { icon: '@zelvan/BezierMirrorAngle', label: 'property.vectorPath.mirrorMode.angleOnly' },
] as const

const MirrorModeSelect = followsDesign(function MirrorModeSelect({ engine: { editor } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  if (!feature.isEnabled('zv.zelvan.vectorEdit.mirrorMode')) return null
  // -1 stands for no selected node. It finds no entry in `mirrorModes`, so the first icon and the
  // general tooltip are used, no choice matches '-1', and the select is disabled.
  const mode = editor.hasSelectedVectorNode() ? editor.getSelectedVectorNodeMirrorMode() : -1
  const current = mirrorModes[mode]
  const label = t(current?.label ?? 'property.vectorPath.mirrorMode.tooltip')
  return (
    <ChoiceSelect
      name="vector-mirror-mode"
      variant="plain"
      icon={(current ?? mirrorModes[0]).icon}
      aria-label={label}
      tooltip={label}
      hidesLabel
      isDisabled={mode < 0}
      value={String(mode)}
      groups={[
        mirrorModes.map((choice, index) => ({ value: String(index), icon: choice.icon, label: t(choice.label) })),
      ]}
      onChange={(value) => editor.setSelectedVectorNodeMirrorMode(Number(value))}
    />
  )
})

const DoneButton = followsDesign(function DoneButton({ engine: { editor } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  if (!feature.isEnabled('zv.zelvan.vectorEdit.done')) return null
  // The accessible label joins both texts, and the Set drops the second where a translation has
  // them equal.
  const [done, exit] = [t('common.done'), t('action.vectorEdit.exit')]
  return (
    <Button
      name="vector-edit-done"
      color="accent"
      aria-label={[...new Set([done, exit])].join(' – ')}
      onClick={() => editor.setEditMode('Transform')}
    >
      {done}
    </Button>
  )
})

/** The bar while a path is drawn, by ids without `zv.zelvan.` and `.inspectorBar`. */
export const vectorEditItems = {
  'vectorEdit.moveMode': modeButton('move'),
  'vectorEdit.addMode': modeButton('add'),
  'vectorEdit.deleteMode': modeButton('delete'),
  'vectorEdit.bendMode': modeButton('bend'),
  'vectorEdit.mirrorMode': MirrorModeSelect,
  'vectorEdit.done': DoneButton,
}
