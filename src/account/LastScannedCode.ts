/** How long a code must be out of view before it is accepted again, in milliseconds. */
const rescanDelay = 3000;

/** Remembers the last scanned code, because the camera still sees it after the scan and must not scan it twice. */
export class LastScannedCode {
  private text = '';
  private seenAt = 0;

  /** Stores a code and the current time. Without an argument, updates only the time. */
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
