/*
 * Serves three workplace areas: announcements, assets and tasks. Each has queries for lists and
 * form options, and mutations that act on one item. Failure is reported in different ways: some
 * mutations can return a GeneralException as data, some return a status with a message, and others
 * give only an id or a bare value. The mutations send back little of the changed item, so a caller
 * has to refetch or patch its own lists.
 */
import { graphql } from '../graphql';
import { announcementFragment, paginatorFragment } from './fragments';

/**
 * The caller sets the page size here, as $first is required: with 10, page 2 covers rows 11 to 20.
 * $title and $status may be left out.
 */
export const announcementsListQuery = graphql(
  `
  query announcementList(
    $page: Int
    $first: Int!
    $type: String!
    $title: String
    $status: String
  ) {
    announcements(
      page: $page
      type: $type
      first: $first
      title: $title
      status: $status
    ) {
      data {
        ...announcement
        description
        published_at
        created_at
        user {
          name
        }
        file {
          id
          path
        }
      }
      pagination: paginatorInfo {
        ...paginator
      }
    }
  }
  `,
  [announcementFragment, paginatorFragment],
);

/**
 * usersMenu is given page_flag: null on purpose of the call's contract: GraphQL distinguishes an
 * explicit null from an omitted argument, so dropping it may change what the server does.
 */
export const announcementForm = graphql(
  `
  query announcementForm {
    offices: companyOfficesMenu {
      id
      name
    }
    positions: companyPositionsMenu {
      id
      name
    }
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
    employees: usersMenu(page_flag: null) {
      id
      name
      emp_code
    }
    managers: activeManagersAndCopiedManagers {
      id
      name
      emp_code
    }
  }
  `,
);

/**
 * $send_to is a JSON scalar, so the document doesn't check its shape. $publish is an Int, not a
 * Boolean.
 */
export const storeAnnouncementMutation = graphql(
  `
  mutation storeAnnouncement(
    $type: String
    $body: String
    $publish: Int
    $title: String
    $send_to: JSON
    $file: Face
  ) {
    store_announcement(
      body: $body
      type: $type
      title: $title
      publish: $publish
      send_to: $send_to
      file: $file
    ) {
      id
      __typename
    }
  }
  `,
);

/**
 * Takes the arguments of storeAnnouncementMutation plus an id, but no file, so an attachment can't
 * be sent this way.
 */
export const editAnnouncementMutation = graphql(
  `
  mutation editAnnouncement(
    $id: ID
    $type: String
    $body: String
    $publish: Int
    $title: String
    $send_to: JSON
  ) {
    change_announcement(
      id: $id
      body: $body
      type: $type
      title: $title
      publish: $publish
      send_to: $send_to
    ) {
      id
      __typename
    }
  }
  `,
);

/**
 * The result is a scalar with no fields to select; read the value directly under
 * publish_announcement.
 */
export const publishAnnouncementMutation = graphql(
  `
  mutation publishAnnouncement($id: ID!) {
    publish_announcement(id: $id)
  }
  `,
);

export const removeAnnouncementMutation = graphql(
  `
  mutation removeAnnouncement($id: ID!) {
    remove_announcement(id: $id)
  }
  `,
);

/**
 * Pages hold twenty rows: with 45 requests, page 3 has the last five and hasMorePages is false.
 */
export const GET_MY_ASSETS = graphql(
  `
  query getMyAssetRequests($page: Int) {
    viewMyAssetRequests(first: 20, page: $page) {
      data {
        id
        description
        status
        assetType {
          id
          name
        }
      }
      pagination: paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

/**
 * Serial number and note belong to the assigned item, while name, brand and model come from the
 * nested asset.
 */
export const GET_MY_ASSIGNED_ASSETS = graphql(
  `
  query getMyAssignedAssets($page: Int) {
    viewMyAssignItems(first: 20, page: $page) {
      data {
        id
        serial_number
        note
        asset {
          name
          brand
          model
          assetType {
            name
          }
        }
      }
      pagination: paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

export const GET_ASSET_TYPES = graphql(
  `
  query getAssetTypesMenu {
    assetTypes: assetTypesMenu(first: 9999, page: 1) {
      data {
        id
        name
      }
    }
  }
  `,
);

/**
 * A refusal can arrive as a GeneralException in a response without GraphQL errors, so check
 * __typename before reporting success.
 */
export const requestAssets = graphql(
  `
  mutation requestAssets($input: StoreAssetRequestInput) {
    storeAssetRequest(input: $input) {
      __typename
      ... on AssetRequest {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

/**
 * $id is the id of the asset request, passed on as asset_request_id, not that of an asset. The
 * result has the same two members as requestAssets.
 */
export const cancelAssetsMutation = graphql(
  `
  mutation cancelAssetRequest($id: ID!) {
    CancelAssetRequest(asset_request_id: $id) {
      __typename
      ... on AssetRequest {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

/**
 * Asks for up to 9999 tasks as one page, with rows under data. Comments and attachments carry only
 * ids, enough for counting; GET_TASK_COMMENTS and GET_TASK_ATTACHMENTS load their content.
 */
export const GET_TASKS = graphql(
  `
  query getTasks($input: TaskFilterInput) {
    tasks(input: $input, first: 9999, page: 1) {
      data {
        id
        title
        assign_to {
          id
          name
          profile_picture {
            path
          }
        }
        description
        priority
        status
        time_estimated_value
        time_estimated_unit
        due_date
        created_by {
          id
          name
        }
        comments {
          id
        }
        attachments {
          task {
            id
          }
        }
        canEdit
        is_overdue
        completed_at
        canComment
      }
    }
  }
  `,
);

/**
 * Selects the same task fields as GET_TASKS, but myTasks is a plain list with no data level in
 * between.
 */
export const GET_MY_TASKS = graphql(
  `
  query getMyTasks($user_id: ID, $input: TaskFilterInput) {
    myTasks(user_id: $user_id, input: $input) {
      id
      title
      assign_to {
        id
        name
        profile_picture {
          path
        }
      }
      description
      priority
      status
      time_estimated_value
      time_estimated_unit
      due_date
      created_by {
        id
        name
      }
      comments {
        id
      }
      attachments {
        task {
          id
        }
      }
      canEdit
      is_overdue
      completed_at
      canComment
    }
  }
  `,
);

export const GET_TASKS_FILTERS_DATA = graphql(
  `
  query getTasksFiltersData {
    usersMenu {
      id
      name
      emp_code
    }
  }
  `,
);

export const GET_NEW_TASK_OPTIONS = graphql(
  `
  query getNewTaskOptions {
    employeesUserCanAssignTaskTo {
      id
      name
    }
  }
  `,
);

/**
 * Gives attachments their names and paths but leaves out is_overdue, completed_at and canComment,
 * so the result can't replace a list row as a whole.
 */
export const GET_TASK_INFO = graphql(
  `
  query getTaskInfo($id: ID!) {
    task(id: $id) {
      id
      title
      assign_to {
        id
        name
        profile_picture {
          path
        }
      }
      description
      priority
      status
      time_estimated_value
      time_estimated_unit
      due_date
      created_by {
        id
        name
      }
      comments {
        id
      }
      attachments {
        id
        name
        task {
          id
        }
        file {
          path
        }
      }
      canEdit
    }
  }
  `,
);

export const GET_TASK_COMMENTS = graphql(
  `
  query getTaskComments($id: ID!) {
    getTaskComments(task_id: $id) {
      id
      comment_id
      comment_type
      user {
        id
        name
        profile_picture {
          path
        }
      }
      comment
      created_at
    }
  }
  `,
);

/**
 * Reads the same task field as GET_TASK_INFO but only its attachments and canEdit, which allows a
 * small refresh after one is added or deleted.
 */
export const GET_TASK_ATTACHMENTS = graphql(
  `
  query getTaskAttachments($id: ID!) {
    task(id: $id) {
      canEdit
      attachments {
        id
        name
        task {
          id
        }
        file {
          path
        }
      }
    }
  }
  `,
);

/**
 * Only the Task member has fields selected, so confirm that an id came back before treating the
 * task as saved.
 */
export const UPSERT_TASK = graphql(
  `
  mutation upsertTask($input: TaskInput) {
    upsertTask(input: $input) {
      ... on Task {
        id
      }
    }
  }
  `,
);

/**
 * $id is an Int here, whereas GET_TASK_INFO takes an ID, so an id held as a string has to be
 * converted first.
 */
export const UPDATE_TASK_STATUS = graphql(
  `
  mutation changeTaskMutation($id: Int!, $status: statusType!) {
    changeTaskStatus(id: $id, status: $status) {
      ... on Task {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

/**
 * The outcome is a status and message, not a union, so read those before dropping the task from
 * view.
 */
export const DELETE_TASK = graphql(
  `
  mutation deleteTask($id: Int) {
    deleteTask(id: $id) {
      status
      message
    }
  }
  `,
);

/**
 * Returns just the comment's id; author and creation time have to come from GET_TASK_COMMENTS.
 */
export const UPSERT_TASK_COMMENT = graphql(
  `
  mutation upsert_task_comments($input: CommentsInput) {
    upsert_task_comments(input: $input) {
      id
    }
  }
  `,
);

export const ADD_TASK_ATTACHMENTS = graphql(
  `
  mutation addTaskAttachmentS($input: TaskAttachmentInput!) {
    addTaskAttachment(input: $input) {
      status
      message
    }
  }
  `,
);

/**
 * Neither the removed attachment nor its task is returned, so the caller has to remember which id
 * it sent.
 */
export const DELETE_TASK_ATTACHMENT = graphql(
  `
  mutation deleteTaskAttachment($id: Int) {
    deleteTaskAttachment(id: $id) {
      status
      message
    }
  }
  `,
);
