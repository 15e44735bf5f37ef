import type { SVGProps } from 'react'
import { fileIconSymbols, generalIconSymbols } from './iconSymbols'

type SpriteProps = Omit<SVGProps<SVGSVGElement>, 'children' | 'dangerouslySetInnerHTML'>

/** The sheet with the icons of the editor's interface. */
export const EditorIconSprite = (props: SpriteProps) => <Sprite {...props} symbols={generalIconSymbols} />

/** The sheet with icons for files, folders, frames, templates and exports, for those who build the editor in. */
export const FileIconSprite = (props: SpriteProps) => <Sprite {...props} symbols={fileIconSymbols} />

function Sprite({ symbols, ...attributes }: SpriteProps & { readonly symbols: string }) {
  return (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      // Icons refer to its drawings all the same, and the browser has no styles to work out for them.
      display="none"
      aria-hidden
      {...attributes}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the drawings are this folder's own.
      dangerouslySetInnerHTML={{ __html: symbols }}
    />
  )
}
