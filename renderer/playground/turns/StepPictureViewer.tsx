import { ViewerDialog } from 'renderer/chat/attachments'

interface Properties {
  readonly src: string
  readonly name: string
  readonly onClose: () => void
}

/** A picture of the agent's work at full size. */
export const StepPictureViewer = ({ src, name, onClose }: Properties) => (
  <ViewerDialog name={name} onClose={onClose}>
    <img src={src} alt={name} draggable={false} />
  </ViewerDialog>
)
