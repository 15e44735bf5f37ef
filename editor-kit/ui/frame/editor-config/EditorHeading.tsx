import { Heading, type HeadingProps } from 'editor-kit/ui/design-system'
import { useEditorConfig } from './EditorConfigContext'

/** A heading that fits into the page around the editor. */
export function EditorHeading(props: HeadingProps) {
  const { a11y } = useEditorConfig()
  return <Heading start={a11y?.headingsHierarchyStart ?? 2} {...props} />
}
