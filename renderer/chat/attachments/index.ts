// Files and folders that go with a message, without the chat around them.

export { AttachmentChip } from './AttachmentChip'
export { attachPicked } from './attachPicked'
export { classifyDroppedFiles, takingFiles, useDropArea } from './fileDrops'
export { ViewerDialog } from './ViewerDialog'
