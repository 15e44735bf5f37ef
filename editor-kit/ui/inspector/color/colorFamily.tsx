/*
 * Turns a ColorTopic, the description of one colour of a block, into an inspector family with a
 * swatch control and the content of its panel. The finder adds the topic to the subject it
 * returns, so both components can take it as a prop beside the block. Each of them calls
 * topic.readColor when it renders, so the swatch and the panel draw on the same source.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  type FindSubject,
  followsDesign,
  inspectorFamily,
  type SubInspectorPanelProps,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl, type ColorControlProps } from './ColorControl'
import type { ColorPropertyState } from './ColorPropertyState'
import { ColorSubInspector } from './ColorSubInspector'

export interface ColorTopic
  extends Pick<ColorControlProps, 'name' | 'label' | 'toggleLabel' | 'description' | 'donutHole' | 'data-cy'> {
  readonly findSubject: FindSubject<BlockSubject>
  readonly scope: string
  /**
   * Gets the features as well as the engine, since the state tells both what the colour is and
   * what is allowed with it.
   */
  readonly readColor: (engine: TrelvoEngine, block: BlockId, feature: EditorObject['feature']) => ColorPropertyState
  readonly panel: Omit<SubInspectorPanelProps, 'children'>
  /** Whether the swatch alone tells in a bar what it is. */
  readonly isBareInBar?: boolean
}

interface Props extends BlockSubject {
  readonly topic: ColorTopic
}

/** A topic that is one colour of the selected block: its swatch, and the panel that this opens. */
export const colorFamily = (topic: ColorTopic) =>
  inspectorFamily({
    findSubject: (context) => {
      const subject = topic.findSubject(context)
      // When the topic's own finder has no subject, its empty result is passed on as it is.
      return subject && { ...subject, topic }
    },
    scope: topic.scope,
    Control: TopicControl,
    PanelContent: TopicPanelContent,
    panel: topic.panel,
  })

/**
 * colorFamily names this constant in its body, so it can't be called before the module has got
 * this far. The label is hidden when the caller asks for that, or when the topic is bare and
 * stands in a bar; outside a bar isBareInBar changes nothing.
 */
const TopicControl = followsDesign<Props & ControlProps>(function TopicControl({ engine, block, topic, ...control }) {
  const { feature } = useEditorSDK()
  return (
    <ColorControl
      {...control}
      hideLabel={control.hideLabel || (topic.isBareInBar && control.inBar)}
      panelId={topic.panel.id}
      name={topic.name}
      data-cy={topic['data-cy']}
      label={topic.label}
      toggleLabel={topic.toggleLabel}
      description={topic.description}
      donutHole={topic.donutHole}
      state={topic.readColor(engine, block, feature)}
    />
  )
})

const TopicPanelContent = followsDesign<Props>(function TopicPanelContent({ engine, block, topic }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // A missing scope leaves the panel's content in place but disabled.
  const state = topic.readColor(engine, block, feature)
  return (
    <ColorSubInspector
      title={t(topic.label)}
      toggleLabel={topic.toggleLabel && t(topic.toggleLabel)}
      data-cy={topic['data-cy']}
      state={state}
      isDisabled={!state.isAllowedByScope}
    />
  )
})
