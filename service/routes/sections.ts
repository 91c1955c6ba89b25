import { invalid, notFound, requireBoard } from '../access';
import type { Board, Section } from '../data/boards';
import { type Data, createId } from '../data/data';
import type { Realtime } from '../realtime';
import { sectionRecord, sectionRecords, sectionsOf } from '../records/posts';
import type { Router, ServiceRequest } from '../router';
import { announceSections, markAsUpdated } from './boards';

export function sectionRoutes(router: Router, data: Data, realtime: Realtime) {
  const announce = (board: Board) => {
    markAsUpdated(board);
    announceSections(data, realtime, board.id);
  };
  const requireSection = (request: ServiceRequest) => {
    const section = data.sections.find(({ id }) => id === Number(request.params.id));
    if (!section) throw notFound('This section does not exist.');
    return { section, board: requireBoard(data, request, section.boardId, 'edit') };
  };

  router.get('/api/7/wall_sections', (request) => {
    const board = requireBoard(data, request, request.query.get('wall_id'), 'read');
    return sectionRecords(data, board.id);
  });
  router.post('/api/7/wall_sections', (request) => {
    const board = requireBoard(data, request, request.body?.wall_id, 'write');
    const now = new Date().toISOString();
    const section: Section = {
      id: createId(data),
      boardId: board.id,
      title: String(request.body.title ?? ''),
      sortIndex: (sectionsOf(data, board.id).at(-1)?.sortIndex ?? 0) + 1,
      createdAt: now,
      updatedAt: now,
    };
    data.sections.push(section);
    announce(board);
    return { data: { attributes: sectionRecord(section) } };
  });
  router.put('/api/7/wall_sections/{id}', (request) => {
    const { section, board } = requireSection(request);
    const { title = section.title, sort_index: sortIndex = section.sortIndex } = request.body ?? {};
    Object.assign(section, { title: String(title), sortIndex: Number(sortIndex) });
    announce(board);
    return { data: { attributes: sectionRecord(section) } };
  });
  router.delete('/api/7/wall_sections/{id}', (request) => {
    const { section, board } = requireSection(request);
    const [first] = sectionsOf(data, board.id).filter((one) => one !== section);
    if (!first) throw invalid('A corkel with sections needs at least one.');
    data.sections = data.sections.filter((one) => one !== section);
    const { wish_arrangement: arrangement } = board.settings;
    if (arrangement.default_section_id === section.id) arrangement.default_section_id = first.id;
    for (const { content } of data.posts) {
      if (content.wall_section_id === section.id) content.wall_section_id = first.id;
    }
    announce(board);
    return {};
  });
}
