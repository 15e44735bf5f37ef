import { memo } from 'react'
import Markdown, { type Components } from 'react-markdown'
import remarkGfm from 'remark-gfm'
import { CodeBlock } from './CodeBlock'
import './prose.css'

/** Text from outside never loads a picture and never leads away from the window. */
const components: Components = {
  a: ({ children }) => <span className="chat-link-text">{children}</span>,
  img: ({ alt }) => <span>{alt || 'Image'}</span>,
  pre: ({ node: _, ...properties }) => <CodeBlock {...properties} />,
}

const plugins = [remarkGfm]

/** Text of an agent or of a style's notes, drawn as markdown. */
export const MarkdownProse = memo(function MarkdownProse({ text }: { readonly text: string }) {
  return (
    <div className="chat-prose selectable">
      <Markdown remarkPlugins={plugins} skipHtml components={components}>
        {text}
      </Markdown>
    </div>
  )
})
