/** How long a code must be out of view before it is accepted again, in milliseconds. */
const rescanDelay = 3000;

/** Prevents the camera from scanning the same code again while it is still in view. */
export class LastScannedCode {
  private text = '';
  private seenAt = 0;

  markSeen(text = this.text) {
    this.text = text;
    this.seenAt = Date.now();
  }

  clear = () => this.markSeen('');

  isStillInView(text: string): boolean {
    if (text !== this.text || Date.now() - this.seenAt >= rescanDelay) return false;
    this.markSeen();
    return true;
  }
}
