/*
 * Draws a message the person sent: the tab it is about, attached files, the text in a bubble and
 * the chosen pictures. Each part is left out when it has nothing to show, so a message of pictures
 * alone has no empty bubble. The memo compares deeply with dequal, so an equal message in a new
 * object is not drawn again.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { dequal } from 'dequal'
import { memo } from 'react'
import type { AttachmentSource, Message, MessageAttachment } from 'renderer/bridge'
import { AttachmentChip } from '../attachments/AttachmentChip'
import { attachmentSource } from '../attachments/attachmentSource'
import { MarkdownProse } from '../prose/MarkdownProse'

interface PersonMessageProps {
  readonly message: Message
  /**
   * Goes to attachmentSource together with each attachment, for those that have no path of their
   * own.
   */
  readonly designId?: string
  readonly tabCaption?: string
}

/** What the person sent, with the files and the chosen pictures that went with it. */
export const PersonMessage = memo(function PersonMessage({ message, designId, tabCaption }: PersonMessageProps) {
  // Only the format 'markdown' goes through MarkdownProse; other text is shown as typed. The
  // content is trimmed just to test for blanks, and its own spacing is passed on unchanged.
  const { content, format, attachments, choices } = message
  return (
    <article className="message user">
      {tabCaption && <p className="message-tab-caption">About {tabCaption}</p>}
      {!!attachments?.length && (
        <ul className="message-attachments" aria-label="Attached files">
          {attachments.map((attachment) => (
            <li key={attachment.id}>
              <SentAttachment attachment={attachment} source={attachmentSource(attachment, designId)} />
            </li>
          ))}
        </ul>
      )}
      {content.trim() && (
        <div className="message-bubble selectable">
          {format === 'markdown' ? <MarkdownProse text={content} /> : <p className="message-text">{content}</p>}
        </div>
      )}
      {!!choices?.length && (
        <ul className="message-choices" aria-label="Chosen images">
          {choices.map(({ url, label }) => (
            <li key={url}>
              <figure>
                <span className="message-choice-picture">
                  <img src={url} alt="" draggable={false} />
                  <CheckIcon className="message-choice-check" size={12} weight="bold" aria-hidden />
                </span>
                <figcaption>{label}</figcaption>
              </figure>
            </li>
          ))}
        </ul>
      )}
    </article>
  )
}, dequal)

/**
 * A folder is told of as such whatever its intent. For other kinds 'edit' reads "Design to edit",
 * and a different or absent intent reads "Reference".
 */
function SentAttachment({ attachment, source }: { attachment: MessageAttachment; source?: AttachmentSource }) {
  const { name, ext, kind, intent } = attachment
  const folder = kind === 'folder'
  return (
    <AttachmentChip name={name} ext={ext} folder={folder} source={source}>
      {folder ? 'Project folder' : intent === 'edit' ? 'Design to edit' : 'Reference'}
    </AttachmentChip>
  )
}
