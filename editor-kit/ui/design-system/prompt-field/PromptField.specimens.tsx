/*
 * Shows the prompt field with working state: the text and the attached images live here, so
 * typing, adding and removing can be tried out. Another specimen lists the names of the files
 * chosen with an upload button.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { FileUpload } from '../file-upload'
import { PromptField, type PromptFieldProps } from '.'

/**
 * The encoding matters, since a bare # in the color would end the image data and start a fragment.
 */
const thumbnail = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><path fill="${color}" d="M0 0h40v40H0z"/></svg>`)}`

const colors = ['#ffd9a0', '#5b5bd6', '#35c9a2', '#f08aae']

function Prompting({ count = 3, ...props }: Partial<PromptFieldProps> & { count?: number }) {
  const [value, setValue] = useState('')
  const [shown, setShown] = useState(colors.slice(0, count))
  return (
    <div style={{ width: 230 }}>
      <PromptField
        name="prompt"
        value={value}
        onWrite={setValue}
        placeholder="What should the image show?"
        attachments={{
          label: 'Images',
          addLabel: 'Add an image',
          // Takes one more color from the front of the list. Three images count as two, as the
          // third is only suggested; a fourth makes three that count, which reaches maxCount and
          // disables adding.
          onAdd: () => setShown(colors.slice(0, shown.length + 1)),
          maxCount: colors.length - 1,
          items: shown.map((color, position) => ({
            id: color,
            thumbnailUri: thumbnail(color),
            label: color,
            isHighlighted: position === 1,
            isSuggested: position === 2,
            // Does nothing, but its presence turns the picture into a button.
            onClick: () => {},
            removeLabel: 'Remove',
            onRemove: () => setShown(shown.filter((other) => other !== color)),
          })),
        }}
        {...props}
      />
    </div>
  )
}

function Chosen() {
  const [names, setNames] = useState<readonly string[]>([])
  return (
    <>
      <FileUpload name="choose-files" multiple onFileChanged={(files) => setNames(files.map(({ name }) => name))}>
        Choose files
      </FileUpload>
      {names.join(', ')}
    </>
  )
}

export default {
  part: 'PromptField',
  states: {
    'with images': <Prompting />,
    without: <Prompting count={0} />,
    disabled: <Prompting isDisabled />,
    'a file of one’s own': Chosen,
  },
} satisfies Specimens
