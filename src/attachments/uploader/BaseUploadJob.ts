import { uploadNonResumably } from './nonResumableUpload';
import { uploadResumably } from './resumableUpload';
import type { ResumeData, UploadFile, UploadOptions, UploadService } from './uploadTask';

export type UploadResult = { type: 'success'; uploadedUrl: string } | { type: 'canceled' };

/** "resume" comes at each start, "progress" with a fraction from 0 to 1. */
type UploadEvent = 'resume' | 'progress';
type Listener = (progress: number) => void;

/** One file on its way to the service. A job that failed can be started again. */
export class BaseUploadJob {
  private readonly abort = new AbortController();
  private readonly listeners: Record<UploadEvent, Listener[]> = { resume: [], progress: [] };
  private readonly resumeData: ResumeData = {};

  constructor(
    private readonly service: UploadService,
    private readonly file: UploadFile,
    private readonly options: UploadOptions,
  ) {}

  addEventListener = (event: UploadEvent, listener: Listener) => {
    this.listeners[event].push(listener);
  };

  cancel = () => this.abort.abort();

  /** Fails with the reason when the file could not be stored. */
  async start(): Promise<UploadResult> {
    const { signal } = this.abort;
    if (signal.aborted) return { type: 'canceled' };
    this.tell('resume', 0);
    const canceled = new Promise<UploadResult>((resolve) =>
      signal.addEventListener('abort', () => resolve({ type: 'canceled' })),
    );
    return Promise.race([canceled, this.run()]);
  }

  private async run(): Promise<UploadResult> {
    const { service, file, options, resumeData, abort } = this;
    const isWhole = options.preferredUploadMethod === 'non-resumable';
    const uploadedUrl = await (isWhole ? uploadNonResumably : uploadResumably)({
      service,
      file,
      options,
      resumeData,
      signal: abort.signal,
      onProgress: (progress) => this.tell('progress', progress),
    });
    return { type: 'success', uploadedUrl };
  }

  private tell(event: UploadEvent, progress: number) {
    if (this.abort.signal.aborted) return;
    for (const listener of this.listeners[event]) listener(progress);
  }
}
