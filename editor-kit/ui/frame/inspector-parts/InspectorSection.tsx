import { Section, type SectionProps } from 'editor-kit/ui/design-system'
import { useEditorConfig } from '../editor-config'

/** A titled section of an inspector, whose heading fits into the page around the editor. */
export function InspectorSection(props: SectionProps) {
  const { a11y } = useEditorConfig()
  return <Section headingLevel={2} headingStart={a11y?.headingsHierarchyStart ?? 2} {...props} />
}
