import { EditorIconSprite, EditorLoadingSymbol, FileIconSprite } from 'editor-kit/ui/design-system'
import { useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'

/** Out of the flow, yet displayed: gradients of a host's icons aren't drawn otherwise. */
const hidden = { position: 'absolute', width: 0, height: 0, overflow: 'hidden' } as const

/** The symbols that icons refer to. The first one of an id is drawn, so that sets of the host's win over the built-in ones. */
export const IconSets = observer(function IconSets() {
  const { iconSets } = useUserInterfaceStore()
  if (useConfigurationStore().hideUserInterface) return null
  return (
    <div style={hidden} aria-hidden="true">
      {iconSets.map(({ id, svgSprite }) => (
        // biome-ignore lint/security/noDangerouslySetInnerHtml: hosts register their icons as markup.
        <div key={id} dangerouslySetInnerHTML={{ __html: svgSprite }} />
      ))}
      <EditorIconSprite />
      <FileIconSprite />
      <EditorLoadingSymbol />
    </div>
  )
})
