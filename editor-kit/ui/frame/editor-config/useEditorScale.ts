import { isTouchDevice, type Scale, useContainerSize } from 'editor-kit/ui/design-system'
import { useConfigurationStore } from 'editor-kit/ui/stores'

/** The scale in force. A configured function decides by the room that the editor has. */
export function useEditorScale(): Scale {
  const { scale } = useConfigurationStore()
  const { width } = useContainerSize('embedViewport')
  return typeof scale === 'function' ? scale({ containerWidth: width, isTouch: isTouchDevice }) : scale
}
