/** What would have gone wrong on a phone: each thing once, with what the app was doing then. */
export class Report {
  readonly problems = new Map<string, string>();
  doing = 'Start';

  add(problem: string) {
    if (!this.problems.has(problem)) this.problems.set(problem, this.doing);
  }

  thrown(error: any, where = '') {
    this.add(`${where}${error?.stack ?? error}`);
  }
}
