/*
 * Offers a button to group the selection and one to dissolve a group. Each decides from role,
 * features and selection whether it is shown, and otherwise renders nothing. Both share
 * SelectionButton, which derives the text and the action from its name.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, type ButtonProps } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useRolePermission } from '../../permissions'
import { followsDesign } from '../family'

type GroupButtonProps = Pick<ButtonProps, 'variant' | 'centered'>
/**
 * The engine is taken out of the props before the rest is spread, so the button receives its look
 * alone.
 */
type Tracked = GroupButtonProps & { readonly engine: TrelvoEngine }

export const GroupButton = followsDesign(function GroupButton({ engine: { block: api }, ...look }: Tracked) {
  const { feature } = useEditorSDK()
  const selected = api.findAllSelected()
  // The permission hook stands first in the chain, so it is called in each render whatever the
  // later conditions say. isGroupable comes last and is asked only about two or more blocks.
  const isOffered =
    useRolePermission('ui/group') &&
    selected.length > 1 &&
    feature.isEnabled('zv.zelvan.group') &&
    feature.isEnabled('zv.zelvan.group.create') &&
    api.isGroupable(selected)
  return isOffered && <SelectionButton {...look} name="group" icon="@zelvan/Group" />
})

export const UngroupButton = followsDesign(function UngroupButton({ engine: { block: api }, ...look }: Tracked) {
  const { feature } = useEditorSDK()
  // The first selected block alone decides: it has to exist and be of the group type.
  const [first] = api.findAllSelected()
  const isOffered =
    useRolePermission('ui/group') &&
    first !== undefined &&
    api.getType(first) === '//zv.zelvan.ozm/group' &&
    feature.isEnabled('zv.zelvan.group') &&
    feature.isEnabled('zv.zelvan.group.ungroup')
  return isOffered && <SelectionButton {...look} name="ungroup" icon="@zelvan/Ungroup" />
})

interface SelectionButtonProps extends GroupButtonProps {
  readonly name: 'group' | 'ungroup'
  readonly icon: string
}

/**
 * The name does three jobs: 'group' gives the text 'action.group', the button name and the action
 * 'selection.group'. A new name needs both a translation and an action under these keys.
 */
function SelectionButton({ name, variant = 'plain', ...look }: SelectionButtonProps) {
  const { actions } = useEditorSDK()
  const label = useTranslate()(`action.${name}`)
  return (
    <Button
      {...look}
      name={name}
      variant={variant}
      aria-label={label}
      onClick={() => void actions.run(`selection.${name}`)}
    >
      {label}
    </Button>
  )
}
