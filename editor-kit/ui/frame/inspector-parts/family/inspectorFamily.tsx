import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type EngineFacade, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { type ComponentType, createElement, type ReactNode } from 'react'
import { followsDesign } from './followsDesign'
import { SubInspectorPanel, type SubInspectorPanelProps, WhileOpen } from './SubInspectorPanel'

/** How a family's row, or its button in a bar, is drawn. */
export interface ControlProps {
  /** The compact form for bars. */
  readonly inBar?: boolean
  readonly isDisabled?: boolean
  /** Called before the panel opens or closes. */
  readonly onClick?: () => void
  readonly hideLabel?: boolean
}

export interface FamilyControlProps extends ControlProps {
  /** What becomes of the control where the design doesn't allow the change. */
  readonly deniedByScopeBehavior?: 'disable' | 'hide'
}

interface SubjectContext {
  readonly engine: TrelvoEngine
  readonly facade: EngineFacade
  readonly isEnabled: (feature: string) => boolean
}

/** What a family edits at this moment; nothing while it doesn't apply. */
export type FindSubject<Subject> = (context: SubjectContext) => Subject | undefined

export interface BlockSubject {
  readonly block: BlockId
}

/** A row of a panel about a block. */
export interface BlockRowProps extends BlockSubject {
  readonly isDisabled: boolean
}

/** The subject of most families: the first selected block, if it has what the family edits. */
export const selectedBlock =
  (feature: string, supports: (api: TrelvoEngine['block'], block: BlockId) => boolean): FindSubject<BlockSubject> =>
  ({ engine, isEnabled }) => {
    if (!isEnabled(feature)) return undefined
    const [block] = engine.block.findAllSelected()
    return block !== undefined && supports(engine.block, block) ? { block } : undefined
  }

interface ControlDefinition<Subject, Own> {
  readonly findSubject: FindSubject<Subject>
  /** The change that the control stands for; without it the control looks after its scopes itself. */
  readonly scope?: string
  /** For a control whose change depends on more than one scope. */
  readonly isAllowed?: (api: TrelvoEngine['block'], subject: Subject) => boolean
  readonly Control: ComponentType<Subject & ControlProps & Own>
}

export interface FamilyDefinition<Subject, Own> extends ControlDefinition<Subject, Own> {
  /** Header and content of the family's panel. */
  readonly PanelContent: ComponentType<Subject>
  readonly panel: Omit<SubInspectorPanelProps, 'children'>
}

type AnyFamily = FamilyDefinition<object, object>

export interface GuardProps<Subject> {
  readonly children: (subject: Subject) => ReactNode
}

/**
 * One topic of a selection, such as its shadow: when it applies (`SupportGuard`), its row in the block inspector and its button in
 * bars (`Control`), and the panel that these open (`Panel`, mounted once by the editor's layout).
 */
export function inspectorFamily<Subject extends object, Own extends object = object>(
  definition: FamilyDefinition<Subject, Own>,
) {
  const family = definition as unknown as AnyFamily
  return {
    PanelContent: definition.PanelContent,
    SupportGuard: bind(FamilyGuard, { family }) as ComponentType<GuardProps<Subject>>,
    Control: bind(GuardedControl, { family }) as ComponentType<FamilyControlProps & Own>,
    Panel: bind(GuardedPanel, { family }),
  }
}

/** A control of the selection that has no panel of its own. It stands in inspectors and in bars. */
export const selectionControl = <Subject extends object, Own extends object = object>(
  definition: ControlDefinition<Subject, Own>,
): ComponentType<FamilyControlProps & Own> =>
  bind(GuardedControl, { family: definition as unknown as ControlDefinition<object, object> })

const bind =
  <Fixed extends object, Props extends object>(part: ComponentType<Fixed & Props>, fixed: Fixed) =>
  (props: Props) =>
    createElement(part, { ...fixed, ...props })

/** Shows its child for what there is to edit. */
export const SupportGuard = followsDesign<GuardProps<object> & { readonly findSubject: FindSubject<object> }>(
  function SupportGuard({ engine, findSubject, children }) {
    const { feature } = useEditorSDK()
    const facade = useEngineFacade()
    const subject = findSubject({ engine, facade, isEnabled: (id) => feature.isEnabled(id, { engine }) })
    return subject && children(subject)
  },
)

interface ControlFamilyProps {
  readonly family: ControlDefinition<object, object>
}

interface FamilyProps {
  readonly family: AnyFamily
}

const FamilyGuard = ({ family, children }: ControlFamilyProps & GuardProps<never>) => (
  <SupportGuard findSubject={family.findSubject}>{children as GuardProps<object>['children']}</SupportGuard>
)

const GuardedControl = ({ family, ...control }: FamilyControlProps & ControlFamilyProps) => (
  <SupportGuard findSubject={family.findSubject}>
    {(subject: Partial<BlockSubject>) => (
      <AllowedControl {...control} family={family} subject={subject} block={subject.block} />
    )}
  </SupportGuard>
)

interface AllowedControlProps extends FamilyControlProps, ControlFamilyProps {
  readonly subject: object
  readonly block: BlockId | undefined
}

const AllowedControl = followsDesign<AllowedControlProps>(function AllowedControl(props) {
  const { engine, family, subject, block, deniedByScopeBehavior = 'disable', isDisabled = false, ...control } = props
  const { scope, isAllowed, Control } = family
  const isDenied = isAllowed
    ? !isAllowed(engine.block, subject)
    : scope !== undefined && block !== undefined && !engine.block.isAllowedByScope(block, scope)
  if (isDenied && deniedByScopeBehavior === 'hide') return null
  return <Control {...control} {...subject} isDisabled={isDisabled || isDenied} />
})

const GuardedPanel = ({ family: { findSubject, panel, PanelContent } }: FamilyProps) => (
  <WhileOpen id={panel.id} group={panel.group}>
    <SupportGuard findSubject={findSubject}>
      {() => (
        <SubInspectorPanel {...panel}>
          {/* Asked anew, since a panel may open before anybody has heard that the block is gone. */}
          <SupportGuard findSubject={findSubject}>{(subject) => <PanelContent {...subject} />}</SupportGuard>
        </SubInspectorPanel>
      )}
    </SupportGuard>
  </WhileOpen>
)
